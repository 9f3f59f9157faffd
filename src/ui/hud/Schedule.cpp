// What begins soon: a boss that is summoned, or what the player's next level opens.
#include "core/Player.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "net/Handler.h"
#include "net/packets/Events.h"
#include "ui/hud/HudPanel.h"
#include "ui/services/Banners.h"

HUD_PANEL(ScheduleAndPushCon, "Notices", 91)

namespace {
void tell(const std::string& title, const std::string& content) {
  auto* banners = BaseScreenUI::panel<ScheduleAndPushCon>();
  if (!banners) return;
  banners->SetSchedule(title, content);
  banners->cancelCalls("away");
  banners->callLater("away", 8, [banners] { banners->ListItem_Schedule->Close(); });
}

void LevelScheduleProcess_Start() {
  static constexpr std::pair<int, const char*> opens[] = {
      {10, "캐쉬 상점"}, {30, "도감"}, {50, "거래소"}, {100, "문파,특수지역"}};
  for (const auto& [level, what] : opens)
    if (player::level() < level) return tell("컨텐츠 오픈 알림", fmt::format("{}레벨 달성시 {} 활성화", level, what));
}

void NPCScheduleProcess_Start(const std::string& npcName, uint32_t scheduleTS) {
  if (GameMain::GetTImestampNowRealTime() >= scheduleTS) return tell("이벤트 알림", npcName + " 소환 진행 중!");
  const auto time = GameMain::GetDateTime_ByLocal(scheduleTS).time_since_epoch();
  const int minutes = int(std::chrono::floor<std::chrono::minutes>(time).count() % (24 * 60));
  const int hour = minutes / 60 % 12;
  tell("이벤트 알림", fmt::format("{:02}시{:02}분에 {} 소환 진행예정", hour == 0 ? 12 : hour, minutes % 60, npcName));
}

const net::Words words(+[](const SP_Schedule& news) {
  Log::log("SM_SCHEDULE  : {} / {}", news.npcID, news.dwScheduleTS);
});
const net::Handler schedule(+[](const SP_Schedule& news) {
  constexpr int pastTheBeginning = 22;
  if (GameMain::mainQuest.iQuestIndex < pastTheBeginning) return;
  const auto* row = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(news.npcID);
  row ? NPCScheduleProcess_Start(row->strNPC_Name, news.dwScheduleTS) : LevelScheduleProcess_Start();
});
}  // namespace
