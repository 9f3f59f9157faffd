// Lines that break in the middle of a fight, floods, and names and words made as weapons.
#include "core/Buffs.h"
#include "features/chat/UICon_Chat.h"
#include "features/quests/tracker/QuestTracker.h"
#include "features/saving/SaveModeCon.h"
#include "login/Played.h"
#include "startup/LoadingUIManager.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "world/auto/AutoPlay.h"
#include "world/objects/FieldObjectManage.h"

namespace {
size_t memoryInUse() {
  std::ifstream its("/proc/self/statm");
  size_t all = 0, resident = 0;
  its >> all >> resident;
  return resident * size_t(sysconf(_SC_PAGESIZE));
}

TEST_F(Played, ALineThatBreaksAtAnyStepOfAFightLeadsBackToIt) {
  constexpr int summon = 61, dog = 1001;
  for (const double after : {0.1, 0.45, 0.8, 1.3, 2.1}) {
    SCOPED_TRACE(after);
    order(summon, dog);
    AutoPlay::StartAutoPlay();
    live(after);
    server.cut();
    ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_ConnectType>(); }));
    click<UICon_ConfirmWin_ConnectType>("Close");
    ASSERT_TRUE(until([] { return NetworkMain::currentOrder != ProcessOrder::regen; }));
    ASSERT_TRUE(until([] {
      return NetworkMain::currentOrder == ProcessOrder::regen && !GameMain::sceneProcess->_LoadingUIManager->covers();
    }));
    live(1);
    EXPECT_TRUE(FieldObjectManage::myPC);
    EXPECT_FALSE(UIManager::busyOverlayShown());
  }
}

TEST_F(Played, WhoseLineBreaksWhileHeSleepsIsAskedAndCanWakeTheScreenMeanwhile) {
  UIManager::SetSaveMode(true);
  server.cut();
  ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_ConnectType>(); }));
  click<UICon_ConfirmWin_ConnectType>("Close");
  ASSERT_TRUE(until([] { return NetworkMain::loss == Loss::BeingMended; }));
  live(0.3);
  const Ref<SceneObject> touched = Pointer::under(UIManager::saveMode()->Knob.object().screenRect().center());
  EXPECT_TRUE(touched && touched->getAbove<DragUnlockObj>());
  EXPECT_EQ(Pointer::under(UIManager::saveMode()->PotionsCon.object().screenRect().center())->name, "ReConnectLoading");
  EXPECT_TRUE(until([] { return !seesTheMap(); }) && comesTo(GameMain::MyMapIndex));
  EXPECT_TRUE(UIManager::SaveModeCheck);
}

TEST_F(Played, WhoComesBackAfterALostLineSeesHisBuffsAndQuestsAsBefore) {
  constexpr int strengthen = 223, forLong = 1201;
  order(strengthen, forLong);
  losesHisLine(GameMain::MyMapIndex);
  ASSERT_EQ(PlayData::appliedBuffs().size(), 1u);
  EXPECT_EQ(PlayData::appliedBuffs()[0]->i32Index(), forLong);
  EXPECT_TRUE(BaseScreenUI::panel<QuestTracker>()->Panels.shown());
}

TEST_F(Played, AFloodOfWordsLeavesTheClientAsItWas) {
  const char* const weapons[] = {"<size=9999>크다",
                                 "<color=#GGGGGG><b><i>",
                                 "{0:yyyy}{1}%s%n",
                                 "\n\n\n\r\t줄",
                                 "</size></color></b>",
                                 "\"'; --\\",
                                 "<link=javascript:alert(1)>누르기</link>"};
  const auto flood = [&] {
    for (int i = 0; i < 3000; ++i)
      server.send(SP_Chat{.uFieldUnique = FieldId(i), .Name = weapons[i % 7], .Msg = weapons[(i / 7) % 7]});
    live(5);
  };
  open<UICon_Chat>();
  flood();
  const size_t before = memoryInUse();
  flood();
  flood();
  constexpr size_t aLittle = 24 << 20;
  EXPECT_LT(memoryInUse(), before + aLittle);
  EXPECT_TRUE(shown<UICon_Chat>());
  shown<UICon_Chat>()->Close();
  live(0.5);
  EXPECT_FALSE(GameMain::_bUIOpened);
}
}  // namespace
