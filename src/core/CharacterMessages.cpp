#include "core/CharacterMessages.h"

#include "core/Counts.h"
#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/HudHooks.h"
#include "core/Hub.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/TextUnits.h"
#include "net/Handler.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/UIManager.h"

State<int64_t> GameMain::expPoint = fresh;

namespace {
using net::Handler;
const Handler onInfo(&NetworkProcess::ReceiveMyCharacterInfo), onLevelUp(&NetworkProcess::ReceiveLevelUp),
    onExp(&NetworkProcess::ReceiveEXP), onMoney(&NetworkProcess::ReceiveMoney), onRuby(&NetworkProcess::ReceiveRuby),
    onSilver(&NetworkProcess::ReceiveSilver), onDangun(&NetworkProcess::ReceiveDangun),
    onMileage(&NetworkProcess::ReceiveMileage), onUpgrade(&NetworkProcess::ReceiveCharacterUpgrade),
    onTendency(&NetworkProcess::ReceiveTendency), onUserAppear(&NetworkProcess::ReceiveChangeUserAppear),
    onLatency(&NetworkProcess::ReceiveLatencyStat);
const net::Reply onName(&NetworkProcess::ReceiveChangeName);

State<bool> expOfNewLevel = fresh;  // came already, while the level itself still waits for its blow

// The blow that brought the level flies 60 units a second.
float delayUntil(std::optional<Vec3> target) {
  const FieldCharacter* me = field::GetMyPC();
  return me && target ? distance(me->center(), *target) / 60 + 0.6f : 0.1f;
}

void tellNewLevel(int level) {
  Log::log("Sp_LevelUp_ 변화스텟 : {}", nameOf(StatType4725K::Level));
  const std::string up = tr("SYSTEM.UP.LEVEL");
  if (up.empty()) return;
  const std::string amount = replaced(tr("SYSTEM.UP.AMOUNT.LEVEL"), "#", std::to_string(level));
  constexpr int levelLine = 7;
  hud::systemChat(
      UIManager::RichTextColor(enum_TextColor::White, up) + UIManager::RichTextColor(enum_TextColor::Level, amount),
      levelLine);
}
}  // namespace

void NetworkProcess::ReceiveMyCharacterInfo(const SP_MyCharacterInfo_New& info) {
  FieldObjectManage::CreateMyCharacter_New(info);
}

void NetworkProcess::ReceiveLevelUp(const SP_LevelUp& up) {
  expOfNewLevel = false;
  GameMain::LevelUp(countOf(up.iLevel), delayUntil(field::centerOf(up._TargetFieldUnique)));
  hud::LevelUp();
}

void GameMain::LevelUp(int level, float delay) {
  instance->callLater("LevelUp", delay, [level] { NetworkProcess::LevelUp_New(level); });
}

void NetworkProcess::LevelUp_New(int level) {
  FieldCharacter* me = field::GetMyPC();
  if (!me || me->level() >= level) return;
  me->setLevel(level);
  if (!expOfNewLevel) GameMain::expPoint = 0;
  tellNewLevel(level);
  field::celebrate("EFF_LVUP", "EFF_Sound_Levelup");
  hud::SetLevel();
  hud::LevelUpEffect(level);
  hud::CheckSpecialQuest();
  hud::Update_QuestCon();
  screen::updateQuests();
  screen::updateItemDetail();
  screen::updateItemIcons();
  PlayData::levelChanged.tell();
  screen::updateCharinfo(false);
  hud::UpdateInfo();
  FieldObjectManage::SetNpcQuestIcon();
  hud::LevelAttanceCheck(true);
}

void NetworkProcess::ReceiveEXP(const SP_Exp& exp) { UpdateExp(exp.iCurExp); }

void NetworkProcess::UpdateExp(int64_t exp) {
  if (exp < 0) return hud::expRefused();
  if (UIManager::SaveModeCheck) hud::saveModeExp(std::max<int64_t>(exp - GameMain::expPoint, 0));
  GameMain::expPoint = exp;
  expOfNewLevel = true;
  screen::updateCharinfo(false);
  hud::SetLevel();
}

void NetworkProcess::ReceiveMoney(const SP_Money& money) { GameMain::MoneyProcess(money.i64Money, money.uFieldUnique); }

void GameMain::MoneyProcess(int64_t money, FieldId unique) {
  if (unique) field::flyCoins(unique);
  const auto gain = int64_t(uint64_t(money) - uint64_t(GameMain::money));  // whatever the server says
  if (gain > 0) hud::MoneyAdd(gain);
  if (UIManager::SaveModeCheck) hud::saveModeMoney(gain);
  GameMain::money = money;
  hud::SetCoin();
}

void NetworkProcess::ReceiveRuby(const SP_Ruby& ruby) {
  GameMain::rubies = ruby.iRuby;
  hud::SetCoin();
}
void NetworkProcess::ReceiveSilver(const SP_Silver& silver) {
  GameMain::silver = silver.iSilver;
  hud::SetCoin();
}
void NetworkProcess::ReceiveMileage(const SP_MILEAGE& mileage) {
  GameMain::mileage = mileage.m_iMileage;
  hud::SetCoin();
}
void NetworkProcess::ReceiveDangun(const SP_Dangun& dangun) { GameMain::dangun = dangun.iDangun; }

void NetworkProcess::ReceiveCharacterUpgrade(const SP_CHARACTER_UPGRADE& upgrade) {
  FieldObjectManage::ChgCharactor(upgrade._i32PcIndex, 0, PCGrade_4725K(upgrade._i32GradeJob), upgrade._ui32Fieldunique,
                                  upgrade._i32OriginPcIndex);
  hud::SetLevel();  // his grade stands beside it
}

void NetworkProcess::ReceiveTendency(const SP_Tendency& tendency) {
  FieldCharacter* who = field::findCharacter(tendency.dwFieldUnique);
  if (!who) return;
  who->setPkMode(tendency.pkMode);
  who->setTendency(tendency.tendency);
  if (who->isMine()) {
    Log::log("Sm_Tendecy_Is_Mine");
  } else {
    Log::log("Sm_Tendecy_Is_Not_Mine");
    who->setCastleTeam(tendency.dwCastleTeamUnique);
    const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
    if (map && map->MapType == enum_MapType::CastleMap)
      who->setNameTextColor(who->onMySide() ? colors::green
                                            : TextDataHolder::GetTextData_ItemInfo().GetItemColor(5, false));
  }
  who->SetNameColor();
}

void NetworkProcess::ReceiveChangeName(const SP_ChangeName& result) { screen::nameChanged(result); }

void NetworkProcess::ReceiveChangeUserAppear(const SP_ChangeUserAppear& who) {
  screen::friendRenamed(who);
  screen::memberRenamed(who);
}

void NetworkProcess::ReceiveLatencyStat(const SP_LATENCY_STAT&) {}  // the server only measures
