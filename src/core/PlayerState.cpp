#include "core/PlayerState.h"

#include "core/FieldHooks.h"
#include "core/HudHooks.h"
#include "core/Texts.h"

State<int> GameMain::MyMapIndex = fresh, GameMain::MyMapNum = fresh;
State<uint32_t> GameMain::MyPosition = fresh;
State<enum_PVP> GameMain::CurMapInfo_Zone = fresh;
State<int> GameMain::MyChaanel = freshPerAccount, GameMain::myChannel = MyChaanel;
State<int> GameMain::GroupServerID = fresh, GameMain::igroupServerID = GroupServerID;
State<uint32_t> GameMain::AccessTime = fresh, GameMain::accessTime = AccessTime;
State<uint32_t> GameMain::AccessTimeGetTimeStamp = fresh, GameMain::accessTimeGetTimeStamp = AccessTimeGetTimeStamp;
State<bool> GameMain::bCharAblilty = fresh, GameMain::bcharAblilty = bCharAblilty;
State<bool> GameMain::bRestore = fresh, GameMain::restore = bRestore;
State<bool> GameMain::bReview = fresh, GameMain::review = bReview;
State<bool> GameMain::bTutorial = fresh, GameMain::tutorial = bTutorial;
State<int> GameMain::iBujeogAuto = fresh, GameMain::bujeogAuto = iBujeogAuto;
State<bool> GameMain::bVillageBuff = freshPerAccount, GameMain::bvillagebuff = bVillageBuff;
State<bool> GameMain::bSystemMsg = freshPerAccount, GameMain::bsystemmsg = bSystemMsg;
State<bool> GameMain::bInvisibleMode = freshPerAccount;
State<std::array<bool, 4>> GameMain::bOperator = freshPerAccount;
State<int> GameMain::_i32AwakeJob = starts(1);
State<bool> GameMain::bOpenCashShopFromContents = fresh;
State<int> GameMain::iItemIndexOpenCashShopFromContents = fresh,
           GameMain::iitemIndexOpenCashShopFromContents = iItemIndexOpenCashShopFromContents;
State<std::string> GameMain::HorseModelName = fresh, GameMain::horseModelName = HorseModelName;
State<int> GameMain::InventoryLimitWeight = starts(24000), GameMain::inventoryLimitWeight = InventoryLimitWeight;
State<int> GameMain::InventoryCnt = starts(120), GameMain::inventoryCnt = InventoryCnt;
State<int> GameMain::WherehouseCnt = starts(20), GameMain::wherehouseCnt = WherehouseCnt;
State<int> GameMain::ItemEnchantMax = fresh, GameMain::itemEnchantMax = ItemEnchantMax;
State<int> GameMain::iWeaponEnchantMax = fresh, GameMain::iweaponEnchantMax = iWeaponEnchantMax;
State<int> GameMain::CashEnchantMax = fresh, GameMain::cashEnchantMax = CashEnchantMax;
State<int> GameMain::UseLuckyCharm = fresh, GameMain::useLuckyCharm = UseLuckyCharm;
State<int> GameMain::ActiveSkillLevelAddedByItem = fresh,
           GameMain::activeSkillLevelAddedByItem = ActiveSkillLevelAddedByItem;
State<int> GameMain::PassiveSkillLevelAddedByItem = fresh,
           GameMain::passiveSkillLevelAddedByItem = PassiveSkillLevelAddedByItem;
State<uint32_t> GameMain::Uint23_OfflinemodeRemainSec = fresh,
                GameMain::uint23_OfflinemodeRemainSec = Uint23_OfflinemodeRemainSec;
State<uint32_t> GameMain::Tendency_RemainTime = fresh, GameMain::tendency_remaintime = Tendency_RemainTime;
State<int> GameMain::KillngBook_MyRank = fresh;
State<float> GameMain::m_LogoutLimit = fresh;

namespace {
State<int> team = fresh, pkGradePoint = fresh;

// Before the character has come these values are 0, and setting them does nothing.
template <auto Get>
auto ofMyCharacter() {
  const FieldCharacter* me = field::GetMyPC();
  return me ? (me->*Get)() : decltype((me->*Get)()){};
}
template <auto Set, class T>
void setMyCharacters(T value) {
  if (FieldCharacter* me = field::GetMyPC()) (me->*Set)(value);
}

void setTeam(int value) {
  Log::log("Set WorldTeam : {}", value);
  team = value;
}
void setPkGradePoint(int points) { pkGradePoint = points; }
}  // namespace

using Character = FieldCharacter;
const Property<int> GameMain::MyOriginPcIndex{ofMyCharacter<&Character::originPcIndex>,
                                              setMyCharacters<&Character::setOriginPcIndex>};
const Property<int> GameMain::Tendency{ofMyCharacter<&Character::tendency>, setMyCharacters<&Character::setTendency>};
const Property<bool> GameMain::bPkMode{ofMyCharacter<&Character::pkMode>, setMyCharacters<&Character::setPkMode>};
const Property<bool> GameMain::bLifeAction{ofMyCharacter<&Character::lifeAction>,
                                           setMyCharacters<&Character::setLifeAction>};

const Property<int> GameMain::WorldTeam{[] { return team; }, setTeam};
const Property<int>& GameMain::worldTeam = WorldTeam;
const Property<bool> GameMain::IsWorldServer{[] { return team != 0; }};
const Property<int> GameMain::PkGradePoint{[] { return pkGradePoint; }, setPkGradePoint};

bool GameMain::WorldFuncNotAllowed(bool bWorld) {
  if (IsWorldServer == bWorld) return false;
  hud::Toast(tr(bWorld ? "UI.WORLDMAP.ERROR.MSG.1" : "UI.WORLDMAP.ERROR.MSG.2"));
  return true;
}
