#include "core/PlayerState.h"

#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/Texts.h"
#include "ui/Toasts.h"

State<int> GameMain::MyMapIndex = fresh, GameMain::MyMapNum = fresh;
State<uint32_t> GameMain::MyPosition = fresh;
State<enum_PVP> GameMain::CurMapInfo_Zone = fresh;
State<int> GameMain::myChannel = freshPerAccount;
State<int> GameMain::igroupServerID = fresh;
State<uint32_t> GameMain::accessTime = fresh;
State<uint32_t> GameMain::accessTimeGetTimeStamp = fresh;
State<bool> GameMain::bCharAblilty = fresh;
State<bool> GameMain::restore = fresh;
State<bool> GameMain::review = fresh;
State<bool> GameMain::tutorial = fresh;
State<int> GameMain::bujeogAuto = fresh;
State<bool> GameMain::bVillageBuff = freshPerAccount;
State<bool> GameMain::bSystemMsg = freshPerAccount;
State<bool> GameMain::bInvisibleMode = freshPerAccount;
State<std::array<bool, 4>> GameMain::bOperator = freshPerAccount;
State<int> GameMain::_i32AwakeJob = starts(1);
State<bool> GameMain::bOpenCashShopFromContents = fresh;
State<int> GameMain::iItemIndexOpenCashShopFromContents = fresh;
State<std::string> GameMain::horseModelName = fresh;
State<int> GameMain::inventoryLimitWeight = starts(24000);
State<int> GameMain::inventoryCnt = starts(120);
State<int> GameMain::wherehouseCnt = starts(20);
State<int> GameMain::ItemEnchantMax = starts(10);
State<int> GameMain::iWeaponEnchantMax = fresh;
State<int> GameMain::CashEnchantMax = starts(10);
State<int> GameMain::UseLuckyCharm = starts(8);
State<uint32_t> GameMain::uint23_OfflinemodeRemainSec = fresh;
State<uint32_t> GameMain::tendency_remaintime = fresh;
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
  toast(tr(bWorld ? "UI.WORLDMAP.ERROR.MSG.1" : "UI.WORLDMAP.ERROR.MSG.2"));
  return true;
}
