#include "net/http/WebChannel.h"

#include "net/http/HexUtil.h"
#include "net/http/HttpStages.h"
#include "net/session/FactoryGlobalParams.h"

DispatcherInitInfo OpenWebChannel(const FactoryGlobalParams& params) {
  using Common::Util::HexUtil;
  DispatcherInitInfo info;
  info.m_type = DispathcerType::HTTP;
  info.m_dispatcherKey = params.m_strKey;
  info.m_strURL = params.m_strUrl;
  info.m_strBakURL = params.m_strBakUrl;
  HexUtil::m_aesDec = info.m_aesDec = std::make_shared<ZQ_HttpAesDecMd5>();
  HexUtil::m_httpDataPack = info.m_httpDataPack = std::make_shared<HttpDataPackDefault>();
  HexUtil::m_logicDataPack = info.m_logicDataBale =
      std::make_shared<HttpLogicDataPackDefault>(params.m_iUserId, params.m_strUserToken);
  return info;
}
