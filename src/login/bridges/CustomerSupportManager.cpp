#include "login/bridges/CustomerSupportManager.h"

#include "core/Player.h"
#include "engine/services/Support.h"
#include "startup/BuildSettings.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"

void CustomerSupportManager::onAttached() {
  const BuildSettings& build = BuildSettings::current();
  appKey = build.supportKey, domain = build.supportDomain, appID = build.supportId;
}
void CustomerSupportManager::onCreated() { start(startClient()); }
Routine CustomerSupportManager::startClient() {
  const Later<Answer> ready = Services::get<Support>().start(appKey, domain, appID);
  co_await ready;
  if (ready.get().outcome == Answer::Done) onSupportInit();
}
void CustomerSupportManager::onSupportInit() { Log::log("the help desk's client is ready"); }
void CustomerSupportManager::RobotClick() { Services::get<Support>().open("E002"); }
void CustomerSupportManager::ManualClick() { Services::get<Support>().open("E001"); }

void CustomerSupportManager::updateUserInfo() {
  constexpr uint32_t offset = 5463;  // the help desk counts accounts from another number
  const std::string me = player::name();
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  const Support::User user{.id = std::to_string(DEFINE_URL::service_center_userID - offset),
                           .name = me.empty() ? "None" : me,
                           .server = start ? start->strCurServerName : "None",
                           .remarks = std::to_string(DEFINE_URL::user_pay_money_amount)};
  Log::log("{}", user.id);
  Log::log("{}", user.name);
  Log::log("{}", user.server);
  Log::log("결제 금액 : {}", user.remarks);
  Services::get<Support>().setUser(user);
}
