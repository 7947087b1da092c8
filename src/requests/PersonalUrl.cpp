/*
 * Builds a web address with the player's id and token. The token is escaped so that a "&" in it
 * can't split the query; `path` must bring no "?" of its own.
 */
#include "requests/PersonalUrl.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/host/WebRequest.h"

std::string PersonalUrl(std::string_view path) {
  return fmt::format("{}{}?userId={}&userToken={}", CenterServerManage::GetWebMainUrl(), path, ZQ_GlobalData::m_iUserId,
                     WebRequest::Escape(ZQ_GlobalData::m_szUserToken));
}
