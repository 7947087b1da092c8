#include "Sounds.h"

#include <fmt/format.h>
#include <sox.h>

#include <algorithm>
#include <cmath>
#include <cstdarg>
#include <cstdlib>
#include <cstring>
#include <map>
#include <memory>
#include <mutex>
#include <numbers>
#include <span>
#include <stdexcept>
#include <vector>

#include "engine/core/Strings.h"

namespace sounds {
namespace {

using Samples = std::vector<float>;

constexpr int kRate = 44100;
constexpr const char* kLongest = "600";  // seconds
constexpr double kHighestPeak = 0.9;
// How loud a sound may be, as a root mean square of what the ear makes of it.
struct Loudness {
  double least, most;
};
constexpr Loudness kLoopsLoudness{0.045, 0.065};  // as a whole
constexpr Loudness kEffectsLoudness{0.05, 0.16};  // in the loudest tenth of a second
constexpr double kInaudible = 0.001;
// A reverberation is louder than what it answers, and sox cuts off what is above 1.
constexpr double kHeadroom = 0.25;
constexpr double kLongestEcho = 3;  // seconds
constexpr const char* kWithoutTheInaudible = " highpass 40";
constexpr unsigned kLosslessBits = 24;  // what has fewer is dithered

sox_encodinginfo_t Encoding(sox_encoding_t kind, unsigned bits) {
  sox_encodinginfo_t encoding;
  sox_init_encodinginfo(&encoding);
  encoding.encoding = kind;
  encoding.bits_per_sample = bits;
  return encoding;
}

struct Format {
  const char* name;
  sox_encodinginfo_t encoding;
};
const Format kRaw{"f32", Encoding(SOX_ENCODING_FLOAT, 32)};
const Format kWav{"wav", Encoding(SOX_ENCODING_SIGN2, 16)};
const Format kOgg{"ogg", Encoding(SOX_ENCODING_VORBIS, 0)};
// Debian's sox can't write MP3; the player tells the format from the bytes, not from the key.
const std::map<std::string, const Format*> kFormats = {{"wav", &kWav}, {"ogg", &kOgg}, {"mp3", &kOgg}};

// One run of sox, which does what the program of that name would. The library has state for all, so runs take turns.
class Sox {
 public:
  Sox() : turn_(turns_) {
    static const bool ready = Start();
    if (!ready) throw std::runtime_error("sox doesn't start");
    sox_get_globals()->ranqd1 = 0;  // every run hears the same noise
    complaint_.clear();
  }
  ~Sox() {
    if (chain_) sox_delete_effects_chain(chain_);
    if (input_) sox_close(input_);
    if (output_) sox_close(output_);
    std::free(bytes_);
  }

  // Without input, the effects hear silence that doesn't end. They are written as on the command line of sox.
  std::string Run(const Samples& input, const Format& to, std::vector<std::string> words) {
    const std::vector<Effect> effects = Parse(words);
    const sox_signalinfo_t sound{.rate = kRate, .channels = 1, .length = input.size()};
    if (input.empty()) {
      const sox_signalinfo_t silence{.rate = kRate, .channels = VoicesOf(effects)};
      input_ = sox_open_read("", &silence, nullptr, "null");
    } else {
      void* const bytes = const_cast<float*>(input.data());  // sox only reads them
      input_ = sox_open_mem_read(bytes, input.size() * sizeof(float), &sound, &kRaw.encoding, kRaw.name);
    }
    output_ = sox_open_memstream_write(&bytes_, &size_, &sound, &to.encoding, to.name, nullptr);
    if (!input_ || !output_) Throw();

    chain_ = sox_create_effects_chain(&input_->encoding, &output_->encoding);
    signal_ = input_->signal;
    signal_.length = SOX_UNKNOWN_LEN;
    Add(Create(sox_find_effect("input"), {reinterpret_cast<char*>(input_)}));
    for (const Effect& effect : effects) Add(effect);
    if (signal_.channels != output_->signal.channels) Add(Create(sox_find_effect("channels")));
    if (signal_.rate != output_->signal.rate) Add(Create(sox_find_effect("rate")));
    if (output_->signal.precision < kLosslessBits) Add(Create(sox_find_effect("dither")));
    Add(Create(&kOutput, {reinterpret_cast<char*>(output_)}));
    sox_flow_effects(chain_, nullptr, nullptr);
    sox_close(std::exchange(output_, nullptr));
    return std::string(bytes_, size_);
  }

 private:
  static bool Start() {
    if (sox_init() != SOX_SUCCESS || sox_format_init() != SOX_SUCCESS) return false;
    sox_get_globals()->output_message_handler = [](unsigned level, const char*, const char* format, va_list arguments) {
      char line[1000];
      std::vsnprintf(line, sizeof line, format, arguments);
      if (level == kFailure) complaint_ += line;
    };
    return true;
  }

  [[noreturn]] static void Throw() { throw std::runtime_error("sox: " + complaint_); }

  using Effect = std::unique_ptr<sox_effect_t, decltype(&std::free)>;

  static Effect Create(const sox_effect_handler_t* handler, std::vector<char*> arguments = {}) {
    Effect effect(sox_create_effect(handler), std::free);
    if (sox_effect_options(effect.get(), arguments.size(), arguments.data()) != SOX_SUCCESS) Throw();
    return effect;
  }

  // A word that names no effect is an argument of the last one that was named.
  static std::vector<Effect> Parse(std::vector<std::string>& words) {
    std::vector<Effect> effects;
    for (size_t i = 0; i < words.size();) {
      const std::string& name = words[i++];
      const sox_effect_handler_t* const handler = sox_find_effect(name.c_str());
      if (!handler) throw std::runtime_error(fmt::format("sox has no effect \"{}\"", name));
      std::vector<char*> arguments;
      while (i < words.size() && !sox_find_effect(words[i].c_str())) arguments.push_back(words[i++].data());
      effects.push_back(Create(handler, arguments));
    }
    return effects;
  }

  // `synth 1 sine 440 sine 660` sounds on two channels.
  static unsigned VoicesOf(const std::vector<Effect>& effects) {
    for (const Effect& effect : effects) {
      if (effect->in_signal.channels) return effect->in_signal.channels;
    }
    return 1;
  }

  void Add(const Effect& effect) {
    if (sox_add_effect(chain_, effect.get(), &signal_, &output_->signal) != SOX_SUCCESS) Throw();
  }

  // The library's own one also hands on that there is nothing yet, by which the ogg writer means the end.
  static constexpr sox_effect_handler_t kOutput{
      .name = "output",
      .flags = SOX_EFF_MCHAN,
      .getopts = [](sox_effect_t* effect, int, char** arguments) -> int {
        std::memcpy(effect->priv, &arguments[1], sizeof arguments[1]);
        return SOX_SUCCESS;
      },
      .flow = [](sox_effect_t* effect, const sox_sample_t* samples, sox_sample_t*, size_t* count, size_t* left) -> int {
        *left = 0;
        sox_format_t* const output = *static_cast<sox_format_t**>(effect->priv);
        return *count == 0 || sox_write(output, samples, *count) == *count ? SOX_SUCCESS : SOX_EOF;
      },
      .priv_size = sizeof(sox_format_t*),
  };
  static constexpr unsigned kFailure = 1;
  static inline std::mutex turns_;
  static inline std::string complaint_;

  std::lock_guard<std::mutex> turn_;
  sox_format_t* input_ = nullptr;
  sox_format_t* output_ = nullptr;
  sox_effects_chain_t* chain_ = nullptr;
  sox_signalinfo_t signal_{};  // what the last effect gives
  char* bytes_ = nullptr;
  size_t size_ = 0;
};

Samples Synthesize(std::string effects, const Samples& input = {}) {
  std::ranges::replace_if(
      effects, [](char c) { return std::isspace(c); }, ' ');
  std::vector<std::string> words = str::SplitSkippingEmpty(effects, ' ');
  // In a falling sweep with a slash, sox goes through the wave backwards: a sine bears that, all others are cut off.
  for (size_t i = 1; i < words.size(); ++i) {
    if (words[i - 1] != "sine") std::ranges::replace(words[i], '/', '-');
  }
  const std::string bytes = Sox().Run(input, kRaw, words);
  Samples samples(bytes.size() / sizeof(float));
  std::memcpy(samples.data(), bytes.data(), bytes.size());
  return samples;
}

double PeakOf(const Samples& samples) {
  double peak = 0;
  for (const double sample : samples) peak = std::max(peak, std::abs(sample));
  return peak == 0 ? 1 : peak;
}

void Amplify(Samples& samples, double gain) {
  for (float& sample : samples) sample *= gain;
}

void Add(Samples& mixed, size_t start, std::span<const float> samples, double gain = 1) {
  mixed.resize(std::max(mixed.size(), start + samples.size()));
  for (size_t i = 0; i < samples.size(); ++i) mixed[start + i] += static_cast<float>(samples[i] * gain);
}

// What rings on past the end of a loop is heard at its start.
Samples Fit(const Samples& mixed, size_t length, bool loop) {
  Samples fitted(length);
  for (size_t start = 0; start < (loop ? mixed.size() : 1); start += length) {
    Add(fitted, 0, std::span(mixed).subspan(start, std::min(length, mixed.size() - start)));
  }
  return fitted;
}

size_t CountOf(double seconds) { return std::nearbyint(std::max(seconds, 0.) * kRate); }

Samples Mix(const Json& score) {
  std::map<std::string, Samples> voices;  // by their recipes
  Samples mixed;
  for (const Json& note : score.at("notes")) {
    const std::string recipe = note.at(1);
    if (!voices.contains(recipe)) voices[recipe] = Synthesize(fmt::format("{} trim 0 {}", recipe, kLongest));
    Add(mixed, CountOf(note.at(0)), voices[recipe], note.size() > 2 ? note[2].get<double>() : 1);
  }
  if (score.contains("length")) {
    const size_t length = CountOf(score["length"]);
    if (length == 0) throw std::invalid_argument("the sound is empty");
    mixed = Fit(mixed, length, score.value("loop", false));
  }
  Amplify(mixed, std::min(kHighestPeak / PeakOf(mixed), 1.));
  return mixed;
}

// A loop hears the echo of its end at its start.
Samples Process(const Samples& samples, const std::string& effects, bool loop) {
  const size_t before = loop ? std::min(samples.size(), CountOf(kLongestEcho)) : 0;
  Samples processed(samples.end() - before, samples.end());
  processed.insert(processed.end(), samples.begin(), samples.end());
  Amplify(processed, kHeadroom);
  processed = Synthesize(effects + kWithoutTheInaudible, processed);
  processed.erase(processed.begin(), processed.begin() + before);
  Amplify(processed, 1 / kHeadroom);
  return processed;
}

// The ear is nearly deaf to deep tones.
Samples AsHeard(Samples samples) {
  constexpr double kDeep = 250;  // hertz
  constexpr float kKept = 1 / (1 + 2 * std::numbers::pi * kDeep / kRate);
  for (int pass = 0; pass < 2; ++pass) {
    float heard = 0, last = 0;
    for (float& sample : samples) {
      heard = kKept * (heard + sample - std::exchange(last, sample));
      sample = heard;
    }
  }
  return samples;
}

double LoudestPart(const Samples& samples, size_t length) {
  double loudness = 0;
  for (size_t start = 0; start < samples.size(); start += length) {
    const size_t count = std::min(length, samples.size() - start);
    double energy = 0;
    for (const double sample : std::span(samples).subspan(start, count)) energy += sample * sample;
    loudness = std::max(loudness, std::sqrt(energy / length));
  }
  return loudness;
}

// No sound drowns the others or is lost among them.
void Level(Samples& samples, bool loop) {
  const double loudness = LoudestPart(AsHeard(samples), loop ? samples.size() : kRate / 10);
  if (loudness < kInaudible) throw std::invalid_argument("nothing of the sound can be heard");
  const auto [least, most] = loop ? kLoopsLoudness : kEffectsLoudness;
  Amplify(samples, std::min(std::clamp(loudness, least, most) / loudness, kHighestPeak / PeakOf(samples)));
}

// One that is cut off in the middle of a wave would click.
void FadeOut(Samples& samples) {
  const size_t length = std::min(samples.size(), CountOf(0.01));
  for (size_t i = 0; i < length; ++i) samples[samples.size() - 1 - i] *= static_cast<float>(i) / length;
}

}  // namespace

std::string Version() { return sox_version(); }

Json ScoreOfRecipes(std::string_view text) {
  Json notes = Json::array();
  for (const std::string& line : str::Split(text, '\n')) {
    const std::string_view recipe = str::Trim(line);
    if (!recipe.empty() && !recipe.starts_with('#')) notes.push_back({0, recipe});
  }
  return {{"notes", notes}};
}

std::string Render(const Json& score, const std::string& ending) {
  const auto format = kFormats.find(ending);
  if (format == kFormats.end()) throw std::invalid_argument(fmt::format("\"{}\" is no sound format", ending));
  Samples samples;
  std::string effects;
  bool loop = false;
  try {
    samples = Mix(score);
    effects = score.value("effects", "");
    loop = score.value("loop", false);
  } catch (const Json::exception&) {
    throw std::invalid_argument("a score is {notes = {{start, recipe, gain}, ...}, length, loop, effects}");
  }
  if (samples.empty()) throw std::invalid_argument("the sound is empty");
  samples = Process(samples, effects, loop);
  Level(samples, loop);
  if (!loop) FadeOut(samples);
  return Sox().Run(samples, *format->second, {});
}

}  // namespace sounds
