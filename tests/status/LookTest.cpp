// Pictures of the screens, to look at: see support/Pictures.h
#include "core/Beasts.h"
#include "core/Clones.h"
#include "core/Growth.h"
#include "core/PlayData.h"
#include "core/ServerTime.h"
#include "features/clones/UICon_Clone.h"
#include "features/clones/UICon_QuickClone.h"
#include "features/status/UICon_Buff.h"
#include "features/status/UICon_Charinfo.h"
#include "net/packets/Beasts.h"
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "support/Field.h"
#include "support/Pictures.h"
#include "ui/hud/BuffInfoManager.h"
#include "world/characters/Condition.h"

namespace {
struct StatusLook : PicturesOf<Field> {
  void prepare() override { enter({30, 30}); }
};
TEST_F(StatusLook, Pictures) {
  SP_CharStat stat;
  stat.balanceInfo._i64PartsArray = {{9860, 3300}};
  for (size_t i = 0; i < 66; ++i) stat.balanceInfo._i32PartsArray[i] = int(17 * i + 5);
  stat.balanceInfo._i32PartsArray[13] = 12;
  receive(stat);
  setHp(8420);
  FieldObjectManage::me<Condition>()->currentMP = 2110;
  SceneObject& strip = SceneObject::create("Strip", &UIManager::mainCanvas()->object());
  strip.placement.anchorMin = strip.placement.anchorMax = strip.placement.pivot = {0, 1};
  strip.setSize({470, 64});
  strip.add<BuffInfoManager>();
  for (int buff : {1, 2, 3, 4}) receive(SP_BUFF_APPEAR{.uFieldUnique = mine, .iBuffIndex = buff});
  receive(SP_UI_TIME_SETTING{._i32Type = 1, ._i32Index = 1, ._dwTime = 600000});
  GameMain::listTransform_SuJibAttain = {1, 2};
  advance(4);
  save("strip");
  UICon_Buff& buffs = open<UICon_Buff>();
  buffs.Select(1);
  save("buffs");
  buffs.ClickMainTab(1);
  save("growth");
  buffs.Close();
  UICon_Charinfo& info = open<UICon_Charinfo>();
  info.StatPlus(0), info.StatPlus(3);
  save("charinfo");
  info.Set_StatCon(2);
  save("charinfo-others");
  info.Close();
  SP_CLONE_INFO_LIST list;
  for (int i = 0; i < 5; ++i) list.stCloneList[size_t(i)].i32CloneArrayToUser = i < 2 ? i : -1;
  list.stCloneList[0].strCloneName = "그림자 현객";
  list.stCloneList[0].i32CurrentHp = 6120, list.stCloneList[0].i32MaxHp = 8200;
  list.stCloneList[0].i32SummonEndTimestamp = int(GameMain::GetTImestampNowRealTime()) + 5000;
  UIManager::UIOpen(keyOf<UICon_Clone>);
  frames(4);
  receive(list);
  receive(SP_UPDATE_CLONE_INVEN{});
  frames(4);
  save("clones");
  shown<UICon_Clone>()->ClickMainTab(1);
  save("clone-settings");
  shown<UICon_Clone>()->Close();
  open<UICon_QuickClone>();
  save("clones-quick");
}
}  // namespace
