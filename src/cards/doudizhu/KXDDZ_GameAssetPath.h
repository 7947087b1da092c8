#pragma once

#include <string>

// The keys of the table's sounds and voices.
class KXDDZ_GameAssetPath {
 public:
  static inline std::string s_music_bg = "zvddz_BgMusic_0";
  static inline std::string s_music_quickBg = "zvddz_game_bg_boom";
  static inline std::string s_music_playerWin = "zvddz_BgMusic_3";
  static inline std::string s_music_playerLose = "zvddz_BgMusic_2";

  static inline std::string s_music_btn_normal = "zvddz_sound_14";
  static inline std::string s_music_btnAddPoint = "zvddz_sound_7";
  static inline std::string s_music_cuoPai = "zvddz_sound_0";     // a card is dealt or shuffled
  static inline std::string s_music_dealCards = "zvddz_sound_1";  // cards are played
  static inline std::string s_music_landlord = "zvddz_sound_20";
  static inline std::string s_music_timer = "zvddz_sound_8";

  static inline std::string s_music_shunzi = "zvddz_shunzi";  // the train
  static inline std::string s_music_plane = "zvddz_sound_3";
  static inline std::string s_music_zhadan = "zvddz_sound_2";  // a bomb
  static inline std::string s_music_rocket = "zvddz_sound_2";
  static inline std::string s_music_jingche = "zvddz_sound_10";  // the police car

  static inline std::string s_music_spring = "zvddz_sound_4";
  static inline std::string s_music_AnSpring = "zvddz_sound_4";
  static inline std::string s_music_bigWin = "zvddz_sound_13";
  static inline std::string s_music_xctj = "zvddz_sound_12";  // the surprise bonus
  static inline std::string s_music_finishTask = "zvddz_sound_11";
  static inline std::string s_music_win_title = "zvddz_win_title";
  static inline std::string s_music_lose_title = "zvddz_lose_title";
  static inline std::string s_music_wanmei_title = "zvddz_wanmei_title";  // a perfect win
  static inline std::string s_music_lab_peng = "zvddz_sound_6";           // an item of the result appears
  static inline std::string s_music_winStar = "zvddz_sound_17";

  static inline std::string s_music_dropCoin = "zvddz_sound_16";
  static inline std::string s_music_getRuby = "zq_ruby";
  static inline std::string s_music_getGold = "zq_gold";
  static inline std::string s_music_startAward = "zvddz_sound_19";
  static inline std::string s_music_fanpai = "zvddz_sound_25";  // a card of the draw turns

  // Each position has a voice of its own. `cardId` is a card's value.
  static std::string GetSingleSoundPath(int pos, int cardId);
  static std::string GetNonSingleSoundPath(int pos, int index);
  static std::string BidVoice(int pos, int points);
  static std::string PassVoice(int pos);
};
