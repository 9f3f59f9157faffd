#include "features/upgrade/UpgradeCon.h"

#include "core/Wallet.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Tween.h"
#include "features/upgrade/UpgradeMessages.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/services/SmallServices.h"
#include "world/sound/SoundService.h"
#include "world/sound/UISoundManager.h"

UPGRADE_TAB(Upgrade, UpgradeCon, "UpgradeCon")
UpgradeCon::UpgradeCon() { listsStones = false; }

namespace {
constexpr const char* unasked = "ConfirmNoneProtectedError";  // he wants no warning any more
constexpr int lastSkipped = 4;                                // the last level whose attempts can be skipped
constexpr int cashGrade = 0;

bool locked(const GameMain::Owned& item) { return item.item->itemLock == ItemLock::Lock; }

// Does the next step need a warning? Where no level is known that can destroy the item, each does.
bool WarringReinforcement(const GameMain::Owned& item, int group) {
  const auto* levels = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantBreak.find(group);
  const int* breaks = levels ? levels->find(item.row->iItem_ItemRank) : nullptr;
  return !breaks || item.item->reinforcement >= *breaks - 1;
}

void flash(Widget& effect) {
  effect.hide();
  effect.show();
  tween(effect.object(), 1, 0, 0.8, [&effect](float alpha) { effect.alpha(alpha); });
}
}  // namespace

// --- what goes in

void UpgradeCon::Open() {
  bIsProtectedItem = false;
  UIManager::SetConfirmCheck(unasked, false);
  for (Widget* part : {&_UpgradeBgEFF, &_ItemEquipEff, &_Image_Fade}) part->hide();
  _ListItem_EnchantMaterial->SetListItem(0, 0);
  UpgradeCon_Single::Open();
}
void UpgradeCon::Close() {
  screen().attempt().Close();
  bIsProtectedItem = false;
  quiet_ = quiet_ || !screen().activeSelf();
  UpgradeCon_Single::Close();
}
void UpgradeCon::sourceChanged() {
  UIManager::SetConfirmCheck(unasked, false);
  target = material = 0;
  _ListItem_EnchantMaterial->SetListItem(0, 0);  // each source has its own usual stone
  UpdateUi();
}

std::vector<uint64_t> UpgradeCon::offers(int source) const {
  const auto ofSource = [source](const Owned& item) {
    return (item.row->iItem_ItemRank == cashGrade) == (source == 1);
  };
  std::vector<uint64_t> found = upgrades::held([&](const Owned& item) {
    const bool full = source == 0 && item.item->reinforcement == upgrades::highest && !locked(item);
    return ofSource(item) && (full || ItemLiveData_New::CheckCanUpgrade(item.item, false));
  });
  if (source == 0)
    std::stable_partition(found.begin(), found.end(), [](uint64_t item) { return GameMain::IsEquiped(item, false); });
  return found;
}
bool UpgradeCon::takes(const Owned& item, bool tell) const {
  const bool* inSeason = TextDataHolder::GetTextData_Define().m_dicEvent_Equipment_Reinforce.find(item.item->index);
  if (inSeason && !*inSeason) {
    if (tell) toast(tr("SYSTEM.ERROR.NotEventPeriod"));
    return false;
  }
  return (item.item->reinforcement >= upgrades::highest && !locked(item)) ||
         ItemLiveData_New::CheckCanUpgrade(item.item, tell);
}
bool UpgradeCon::isStone(const _TextData_ItemInfo_New& row) const { return upgrades::isEnchantStone(row); }
std::optional<UpgradeCon::Price> UpgradeCon::price(const Owned& item, const Owned& stone) const {
  if (!item || !stone) return {};
  const auto* step = upgrades::stepTo(item.item->reinforcement + 1, item, stone.row->iSpecialIndex);
  return step ? std::optional(Price{step->iEnchant_Cost}) : std::nullopt;
}
// The next stack of what was used up, and nothing else: another kind could do the item harm that the player doesn't
// expect. Where none was chosen, the stone that the list's items usually take.
uint64_t UpgradeCon::usualStone() const {
  const Owned item = GameMain::owned(target);
  const bool usedUp = material != 0;
  const int last = stone(), usual = usedUp ? last : items().GetEnchantMatterIndex(screen().source());
  for (const int index : {last, usual})
    for (const bool even : {false, true})  // a locked one only shows that he has some
      for (const uint64_t unique : upgrades::held([=](const Owned& one) { return one.item->index == index; }))
        if (const Owned one = GameMain::owned(unique); isStone(*one.row) && locked(one) == even)
          if (!item || price(item, one)) return unique;
  return material;
}
void UpgradeCon::chooseStone() {
  using Enchants = UICon_MiniInven::Enchants;
  withScreen<UICon_MiniInven>([this, cash = screen().source() == 1](auto& picker) {
    picker.Open_For_EnchantMaterial(cash ? Enchants::WithCash : Enchants::Equipment, true, material,
                                    Asker(*this).hears([this](const ItemLiveData_New& item) {
                                      if (item.unique == material) return;
                                      UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);
                                      ClickMaterialItem(item.unique);
                                      screen().draw();
                                    }));
  });
}
const char* UpgradeCon::misfit(const Owned& item) const {
  return item && item.item->reinforcement >= upgrades::highest ? "UI.UpgradeCon.Impossible_MaxEnchant"
                                                               : UpgradeCon_Single::misfit(item);
}

void UpgradeCon::ClickListItem(const ItemLiveData_New& item) {
  const uint64_t before = target;
  if (!busy() && !GameMain::owned(material)) material = 0;  // he chooses anew
  UpgradeCon_Single::ClickListItem(item);
  if (target != before) UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);
  if (!target || target == before) return;
  if (!quiet_) flash(_UpgradeBgEFF);
  const int grade = GameMain::owned(target).row->iItem_ItemRank;
  const bool precious = grade > 3 || grade == cashGrade;
  if (!precious || std::exchange(quiet_, false)) return;
  flash(_ItemEquipEff);
  GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
}

// --- what it shows

bool UpgradeCon::lowersIt() const {
  const Owned stone = GameMain::owned(material);
  return stone && stone.row->iSpecialIndex == upgrades::lowers;
}
void UpgradeCon::UpdateUi() {
  UpgradeCon_Single::UpdateUi();
  const int charm = items()._iEnchantLuckyItemIndex;
  _ListItem_EnchantLucky->SetListItem(charm, GameMain::GetItemUnique(charm));
  if (bIsProtectedItem && !(target && canProtect(false))) bIsProtectedItem = false;
}
void UpgradeCon::preview(const Owned& item, const Owned& stone) {
  const int level = item ? item.item->reinforcement : 0, change = !lowersIt() ? 1 : level > 0 ? -1 : 0;
  const bool goesOn = !item || level < upgrades::highest || change < 0;
  if (!stone && !goesOn)
    _ListItem_EnchantMaterial->_Text_ItemName = tr("UI.UpgradeCon.Impossible_MaxEnchant");
  else if (!stone && !material)
    _ListItem_EnchantMaterial->SetListItem(items().GetEnchantMatterIndex(screen().source()), 0);
  _ItemStepInfoCon.shown(bool(item));
  Button_Prob.shown(item && level < upgrades::highest);
  Hint.shown(!item);
  _Text_ItemOldStep = fmt::format("+ {}", level);
  _Text_ItemNewStep = UIManager::RichTextColor(change > 0 ? "#4CFC4E" : "#FF0000", fmt::format("+ {}", level + change));
  for (Widget* part : {&_Obj_Arrow, &_Text_NewStat}) part->shown(!item || level < upgrades::highest);

  size_t line = 0;
  if (item)
    for (const auto& [stat, values] : item.row->dicItem_Stats)
      if (line < _ListItem_UpgradeStat.size())
        _ListItem_UpgradeStat[line++].SetListItem(item.item->index, item.item->_iQuelity, stat, level,
                                                  lowersIt() ? -1 : 1);
  while (line < _ListItem_UpgradeStat.size()) _ListItem_UpgradeStat[line++].object().hide();

  const auto options = item ? ui::uniqueOptions(*item.item) : std::vector<ui::UniqueOption>{};
  const bool any = !options.empty() && options[0];
  _Obj_OptionStat.shown(any);
  NoOptions.shown(item && !any);
  for (size_t i = 0; i < _ListItem_OptionStats.size(); ++i) {
    const ui::UniqueOption option = i < options.size() ? options[i] : ui::UniqueOption{};
    _ListItem_OptionStats[i].SetOption(option);
    _ListItem_OptionStats[i].object().setActive(bool(option));
  }
  usable(_Image_To_OptionTradeTapBtn, item && screen().source() == 0);
}

UpgradeFace UpgradeCon::face() const {
  const Owned item = GameMain::owned(target), stone = GameMain::owned(material);
  UpgradeFace face{.action = tr(words().action),
                   .beside = upgrades::kindOf(UpgradeTab::MultyUpgrade) ? tr("UI.UpgradeCon.Reinforcement.All") : "",
                   .button = button(),
                   .protects = item ? item.row->iItem_ItemRank != cashGrade : screen().source() == 0,
                   .skipsEffects = !lowersIt() && (!item || item.item->reinforcement <= lastSkipped)};
  if (face.button == UpgradeFace::Ready && locked(stone)) face.button = UpgradeFace::NotYet;
  if (!item || !stone) return face;
  const int level = item.item->reinforcement;
  const auto* step = upgrades::stepTo(level + 1, item, stone.row->iSpecialIndex);
  if (!step) return face;
  const bool impossible = lowersIt() ? level == 0 : level >= upgrades::highest;
  if (impossible && face.button == UpgradeFace::Ready) face.button = UpgradeFace::NotYet;
  face.price = step->iEnchant_Cost;
  face.explain = !step->StrUpgradeMsg.empty() ? step->StrUpgradeMsg
                 : item.row->iItem_SafeUpgrade < level + 1
                     ? tr("UI.UICon.Upgrade.Fail.Warn.1")
                     : UIManager::RichTextColor(enum_TextColor::Green, tr("UI.UICon.Upgrade.Safe"));
  return face;
}

void UpgradeCon::ClickChgButton() { screen().ClickMainTap(int(UpgradeTab::MultyUpgrade)); }
void UpgradeCon::ClickUpgradeProbButton() {
  const Owned item = GameMain::owned(target);
  if (item && item.item->reinforcement < upgrades::highest) UIManager::Confirm_UpgradeProb(*item.item, stone());
}
void UpgradeCon::ClickOptionTradeButton() {
  if (!GameMain::owned(target)) return;
  UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);  // it would cover what opens, as would the others
  UIManager::closeAsides();
  UIManager::ConfirmWin_OptionTrade(target);
}

// --- protection

bool UpgradeCon::canProtect(bool tell) const {
  constexpr int neverWith = 3906;
  const Owned item = GameMain::owned(target), stone = GameMain::owned(material),
              charm = GameMain::owned(_ListItem_EnchantLucky->unique());
  const bool can =
      charm && !locked(charm) && !lowersIt() && (!stone || stone.item->index != neverWith) &&
      (!item || (item.item->reinforcement <= upgrades::lastCharmed && item.row->iItem_ItemRank != cashGrade));
  if (!can && tell) toast(tr("UI.UpgradeCon.CannotUseProtectedItem"));
  return can;
}
void UpgradeCon::ClickProtectedCheck() {
  if (busy()) return;
  if (std::exchange(bIsProtectedItem, false)) return screen().draw();
  if (!GameMain::owned(target)) return toast(tr("UI.UpgradeCon.Confirm"));
  if (!canProtect(true)) return;
  ask(*this, tr("UI.UpgradeCon.ConfirmUseProtectedItem"), [this] {
    if (GameMain::owned(target) && canProtect(true)) NetworkMain::CheckItemProtect({&target, 1});
  });
}

// --- the attempt

bool UpgradeCon::busy() const {
  return upgrades::waits() || attempt_.running() || shine_.running() || screen().attempt().activeSelf();
}
void UpgradeCon::ClickFuntion() {
  const Owned item = GameMain::owned(target), stone = GameMain::owned(material);
  const Words says = words();
  if (!item) return toast(tr(says.choose));
  const int level = item.item->reinforcement;
  if (!stone)
    return toast(
        tr(level >= upgrades::highest ? "UI.UpgradeCon.Impossible_MaxEnchant" : "UI.UpgradeMultiCon.Material.Lack"));
  const int group = stone.row->iSpecialIndex;
  const auto cost = price(item, stone);
  const char* const refusal = cost && GameMain::money < cost->money       ? says.money
                              : busy()                                    ? says.busy
                              : level >= upgrades::highest && !lowersIt() ? "UI.UpgradeCon.Impossible_MaxEnchant"
                              : level == 0 && lowersIt()                  ? "UI.UpgradeCon.Impossible_Degrade"
                              : locked(stone)                             ? "UI.UpgradeCon.EnchantMaterial.Lock"
                              : !cost                                     ? "UI.UpgradeCon.Unable"
                                                                          : nullptr;
  if (refusal) return toast(tr(refusal));
  if (bIsProtectedItem || UIManager::GetConfirmCheck(unasked) || lowersIt() || !WarringReinforcement(item, group))
    return SetUpgradeTry();
  const char* const warning = item.row->iItem_ItemRank == cashGrade ? "UI.UPGRADE.COFNRIM_WARNNING_CASH"
                              : level > upgrades::lastCharmed       ? "UI.UPGRADE.COFNRIM_WARNNING_NO_LUCKY"
                                                                    : "UI.UPGRADE.COFNRIM_WARNNING";
  UIManager::ConfirmWin_Check(Asker(*this).hears([this](bool confirm, bool bCheck) {
    if (!confirm) return;
    UIManager::SetConfirmCheck(unasked, bCheck);
    SetUpgradeTry();
    screen().draw();
  }),
                              tr("UI.CONFIRM_WARNNING"), tr(warning), tr("UI.UPGRADE.CONFIRM_WARNNING_SKIP"),
                              tr("UI.ConFirm.Check"), false);
}
void UpgradeCon::SetUpgradeTry() {
  const Owned item = GameMain::owned(target);
  if (!item || !GameMain::owned(material) || busy()) return;
  if (lowersIt() || screen().skipsEffects())
    NetworkMain::ItemUpgrade(target, material, bIsProtectedItem);
  else
    attempt_ = start(attempt());
}
// Into the dark, and out of it at the smith's.
Routine UpgradeCon::attempt() {
  UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);
  _Image_Fade.show();
  tween(_Image_Fade.object(), 0, 1, 0.5, [this](float alpha) { _Image_Fade.alpha(alpha); });
  co_await seconds(0.5);
  screen().attempt().Open(target, material, bIsProtectedItem);
  co_await nextFrame;
  _Image_Fade.hide();
}

void UpgradeCon::showResult(int result, int before) {
  if (UICon_Upgrade::ticksSkip())
    GameMain::SoundEffect(result == EnchantResult::Success ? "Sound_Rein_Success" : "Sound_Rein_Fail", false, true);
  if (!UICon_Upgrade::ticksSkip() || before > lastSkipped) UISoundManager::StartSound(SoundType::강화_시도);
  if (screen().attempt().activeSelf()) return screen().attempt().showResult(result);
  shine_ = start(shine());
}
Routine UpgradeCon::shine() {
  flash(_UpgradeBgEFF);
  co_await seconds(0.3);
  shine_.reset();
  screen().draw();
}
