// What follows from a new balance, and the stat points that the player places.
#include "core/Buffs.h"
#include "core/Capacity.h"
#include "core/CharacterMessages.h"
#include "core/Counts.h"
#include "core/HudHooks.h"
#include "core/Numbers.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "data/growth/TextData_CharacterStatInfo.h"
#include "engine/base/Lists.h"
#include "features/status/StatPoints.h"
#include "net/Handler.h"
#include "net/packets/Character.h"
#include "ui/Helpers.h"
#include "ui/badges/SocialBadges.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/Refresh.h"
#include "ui/hud/StatMessages.h"
#include "ui/services/TextManage.h"
#include "ui/widgets/ExperienceBar.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using P = BALANCE_POWER_PARTS32;

// A change of power is shown on the main screen; beside these the player sees it.
constexpr std::array beside{enum_UICon::UICon_Inven, enum_UICon::UICon_EquipMent, enum_UICon::UICon_Friend,
                            enum_UICon::UICon_Chat, enum_UICon::Tutorial};
bool seesMainScreen() {
  return std::none_of(UIManager::dic_UICon.begin(), UIManager::dic_UICon.end(), [](const auto& one) {
    return one.second && one.second->activeInScene() && !holds(beside, one.first);
  });
}

// --- what has changed, a line for each stat that the character's page tells of

State<Stat> told = fresh;  // the balance that the player knows

using Lines = std::vector<StatMessage_Management::Line>;
Lines changes(const Stat& from, const Stat& to) {
  Lines lines;
  const auto add = [&](const std::string& name, int64_t before, int64_t now, const char* unit = "") {
    const int64_t change = int64_t(uint64_t(now) - uint64_t(before));  // a damaged balance can lie anywhere
    if (change == 0) return;
    const bool rises = change > 0;
    const std::string text = fmt::format("{} {}{}{}", name, rises ? "+" : "", grouped(change), unit);
    lines.push_back(
        {UIManager::RichTextColor(rises ? enum_TextColor::Green : enum_TextColor::Red, text), rises ? 1 : -1});
  };
  for (size_t i = 0; i < to.PlayerStat.size(); ++i)
    add(TextManage::GetStatName(CHARACTER_STAT(int(i))), from.PlayerStat[i], to.PlayerStat[i]);
  add(tr("UI.CHARINFO.HP"), from.MaxHp, to.MaxHp);
  add(tr("UI.CHARINFO.MP"), from.MaxMp, to.MaxMp);
  const auto addEntry = [&](const std::string& name, int type, int entry) {
    using P16 = BALANCE_POWER_PARTS16;
    if (type == 1) add(tr(name), from.GetStat32(P(entry)), to.GetStat32(P(entry)));
    if (type == 2)
      add(tr(name), from.GetStat16(P16(entry)), to.GetStat16(P16(entry)),
          entry <= int(P16::DECREASE_WARPCOST_PER) ? "%" : "");
  };
  for (const auto& [index, row] : TextDataHolder::GetTextData_CharacterStatInfo().m_dicTextData_CharacterStat) {
    addEntry(row._strName, row._iType1, row._iValue1);
    addEntry(row._strName, row._iType2, row._iValue2);
  }
  return lines;
}

void tellChanges(bool news) {
  const Stat before = told;
  const Stat& now = PlayData::_Stat;
  told = now;
  const bool covered = std::any_of(UIManager::dic_UICon.begin(), UIManager::dic_UICon.end(), [](const auto& one) {
    return one.second && one.first != enum_UICon::Tutorial && one.second->WinType == enum_WindowType::Full &&
           one.second->activeInScene();
  });
  if (news && !covered) BaseScreenUI::tellStatChanges(changes(before, now));
}
}  // namespace

void Stat::SetBalanceInfo(const BalanceInfo& balanceInfo, bool bStatUpdate) {
  const auto part = [&](P which) { return amountOf(balanceInfo._i32PartsArray[size_t(which)]); };
  MaxHp = balanceInfo._i64PartsArray[size_t(BALANCE_POWER_PARTS64::HP)];
  MaxMp = balanceInfo._i64PartsArray[size_t(BALANCE_POWER_PARTS64::MP)];
  PlayerStat = {part(P::STR), part(P::DEX), part(P::INT), part(P::CON), part(P::WIS), part(P::CHA)};
  BonusPoint = {part(P::BONUS_STR), part(P::BONUS_DEX), part(P::BONUS_INT),
                part(P::BONUS_CON), part(P::BONUS_WIS), part(P::BONUS_CHA)};
  AtkSpeed = part(P::ATTACK_SPEED);
  BonusStatPoint = part(P::BONUS_STAT_POINT);
  const int skillPoints = std::exchange(BonusSkillPoint, part(P::BONUS_SKILL_POINT));
  IncreaseWeight = part(P::INCREASE_WEIGHT);
  DecreaseConsumMp = part(P::DECREASE_CONSUM_MP);
  std::copy(balanceInfo._i16PartsArray.begin(), balanceInfo._i16PartsArray.end(), parts16_.begin());

  const bool showNow = seesMainScreen(), halfSwapped = std::exchange(PlayData::isChangeEquipment, false);
  if (!halfSwapped) {
    if (showNow) UIManager::prevAllPower = GetStat32(P::BATTLE_POINT);
    std::copy(balanceInfo._i32PartsArray.begin(), balanceInfo._i32PartsArray.end(), parts32_.begin());
    PlayData::_ContentsPower[size_t(ContentsPower::Total)] = part(P::BATTLE_POINT);
  }
  if (PlayData::power() != UIManager::prevAllPower) {
    UIManager::needPowerChange = !showNow || halfSwapped;
    if (!UIManager::needPowerChange) hud::ActivePowerOn(UIManager::prevAllPower, PlayData::power());
  }
  screen::updateCharinfo(bStatUpdate);
  if (BonusSkillPoint >= 1) BadgeManager_New::updateSkillIcon();
  if (BonusSkillPoint != skillPoints) UIManager::UpdateSkill(false);  // he may look at them while he hunts
  PlayData::buffsChanged.tell();
}

// Who has become stronger carries more: his bag says so at once.
static void limitWeight() {
  const int before = GameMain::inventoryLimitWeight;
  GameMain::SetInventoryLimitWeight();
  if (GameMain::inventoryLimitWeight != before) UIManager::UpdateWeightUI();
}

static void takeBalance(const BalanceInfo& balanceInfo, bool news) {
  const bool halfSwapped = PlayData::isChangeEquipment;
  PlayData::_Stat.SetBalanceInfo(balanceInfo, false);
  if (!halfSwapped) tellChanges(news);
  limitWeight();
  if (PC* me = FieldObjectManage::myPC.get()) {
    const int speed = PlayData::_Stat.AtkSpeed;
    me->setAtkSpeed(float(speed) / 100);
    Log::log("MyPC : AtkSpeed / {} / BalanceInfoSpeed / {}", me->AtkSpeed(), speed);
  }
  hud::UpdateInfo();
}
void NetworkProcess::StatUpdate_New(const BalanceInfo& balanceInfo) { takeBalance(balanceInfo, true); }
void NetworkProcess::StatAtEntry(const BalanceInfo& balanceInfo) { takeBalance(balanceInfo, false); }

void NetworkProcess::StatUpdate(const BalanceInfo& balanceInfo) {
  StatUpdate_New(balanceInfo);
  PC* me = FieldObjectManage::myPC.get();
  if (!me) return;
  me->currentHP = std::min(me->currentHP, PlayData::_Stat.MaxHp);
  me->currentMP = std::min(me->currentMP, PlayData::_Stat.MaxMp);
  me->SetHp();
  me->SetMp();
}

namespace {
void ReceiveCharStat(const SP_CharStat& stat) { NetworkProcess::StatUpdate_New(stat.balanceInfo); }

void ReceiveCharStatUp(const SP_CharStatUp& reply) {
  UIManager::UILock_Off(UILock::CharStatUp);
  if (failed(reply.iResult)) return;
  toastGood("보너스 스탯을 적용하였습니다.");
  PlayData::_Stat.SetBalanceInfo(reply.balanceInfo, true);
  told = static_cast<const Stat&>(PlayData::_Stat);
  limitWeight();
  hud::UpdateInfo();
}

void ReceiveContentsPower(const SP_USER_CONTENTS_POWER& power) {
  std::copy(power.i32ContentsPower.begin(), power.i32ContentsPower.end(), PlayData::_ContentsPower.begin());
  if (PlayData::power() != UIManager::prevAllPower) UIManager::needPowerChange = true;
  PlayData::powerChanged.tell();
}

using net::Handler;
const Handler onStat(ReceiveCharStat), onStatUp(ReceiveCharStatUp), onPower(ReceiveContentsPower);
const net::Reply onGathering(+[](const SP_ETC_STAT&) {});  // gathering skills: nothing shows them
}  // namespace

ui::LevelProgress ui::levelProgress() { return {player::level(), uint64_t(std::max<int64_t>(GameMain::expPoint, 0))}; }

void NetworkProcess::SendCharStatUp(const std::array<int, 6>& totals, int spent) {
  const auto [STR, DEX, INT, CON, WIS, CHA] = totals;
  Log::log("CM_CHAR_STAT_UP : {} / {}", fmt::join(totals, " / "), spent);
  request(UILock::CharStatUp,
          CP_CharStatUp{
              ._iSTR = STR, ._iDEX = DEX, ._iINT = INT, ._iCON = CON, ._iWIS = WIS, ._iCHA = CHA, ._iAddStat = spent});
}
