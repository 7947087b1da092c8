/*
 * Puts together the web server's addresses and the stages that requests pass through, for one
 * user. `OpenWebChannel` also installs those stages in `HexUtil`, which `DescribeWebChannel`
 * leaves untouched.
 */
#include "net/http/WebChannel.h"

#include "app/CenterServerManage.h"
#include "net/http/HexUtil.h"
#include "net/http/HttpStages.h"
#include "net/session/FactoryGlobalParams.h"

DispatcherInitInfo DescribeWebChannel(const FactoryGlobalParams& params) {
  DispatcherInitInfo info;
  info.m_type = DispathcerType::HTTP;
  info.m_dispatcherKey = info.m_strURL = CenterServerManage::m_urlWebUrl;
  info.m_strBakURL = CenterServerManage::m_urlWebBackUrl;
  info.m_aesDec = std::make_shared<ZQ_HttpAesDecMd5>();
  info.m_logicDataBale = std::make_shared<HttpLogicDataPackDefault>(params.m_iUserId, params.m_strUserToken);
  info.m_httpDataPack = std::make_shared<HttpDataPackDefault>();
  return info;
}

DispatcherInitInfo OpenWebChannel(const FactoryGlobalParams& params) {
  using Common::Util::HexUtil;
  const DispatcherInitInfo info = DescribeWebChannel(params);
  // These are shared statics: each call replaces the stages of the previous one, and `HexUtil`
  // then holds the same objects as the returned description.
  HexUtil::m_aesDec = info.m_aesDec;
  HexUtil::m_logicDataPack = info.m_logicDataBale;
  HexUtil::m_httpDataPack = info.m_httpDataPack;
  return info;
}
