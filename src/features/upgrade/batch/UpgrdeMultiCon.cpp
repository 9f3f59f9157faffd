#include "features/upgrade/batch/UpgrdeMultiCon.h"

#include "core/FieldHooks.h"
#include "core/Player.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/InputState.h"
#include "engine/ui/LongPress.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Taps.h"
#include "features/upgrade/UpgradeMessages.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/batch/BatchMessages.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"
#include "world/sound/UISoundManager.h"

UPGRADE_TAB(MultyUpgrade, UpgrdeMultiCon, "_MultyUpgradeCon")

namespace {
constexpr int protectionLost = 119;
constexpr float effect = 0.8f, stands = 0.5f;

// Can this stone take the item a level further? Without a stone nothing speaks against it.
bool fit(const GameMain::Owned& item, const GameMain::Owned& stone) {
  return !item || !stone || upgrades::stepTo(item.item->reinforcement + 1, item, stone.row->iSpecialIndex);
}
// Equipment, and precious accessories, take stones of their own.
int classOf(const _TextData_ItemInfo_New& row) {
  using enum ItemDetailType;
  switch (ItemDetailType(row.iItem_DetailType)) {
    case BRACELET:
    case RING:
    case BELT:
    case NORIGAE: return row.iItem_ItemRank == 0;
    default: return row.iItem_DetailType > int(Needle) ? 2 : 0;
  }
}
}  // namespace

std::optional<State_Type> stateOf(const BatchOutcome& outcome) {
  switch (outcome.result) {
    case EnchantResult::Success: return State_Type::Success;
    case EnchantResult::Kept: return State_Type::Fail;
    case EnchantResult::Lowered:
      return State_Type(std::clamp(outcome.before - outcome.level, int(State_Type::Down1), int(State_Type::Down3)));
    case EnchantResult::Reset:
    case EnchantResult::Protected: return State_Type::Initial;
    case EnchantResult::Destroyed: return State_Type::Destory;
    default: return {};
  }
}

void UpgrdeMultiCon::onBuilt() {
  _ListItem_EnchantLucky->bOnlyShows = true;
  for (const auto& seat : List_ListItemUpgrades) {
    LongPress& press = seat->object().need<LongPress>();
    press.growing = [seat](float part) { seat->_Image_Time.fill(part); };
    press.done = [seat] {
      if (seat->ItemIcon->LiveData)
        UIManager::UIOpen_DetailItem(*seat->ItemIcon->LiveData, enum_UICon_Item_DetailOpenType::BaseInfo);
    };
  }
}
void UpgrdeMultiCon::Open() {
  bIsProtectedItem = false;
  items_.clear();
  goal_ = 0;
  if (!GameMain::owned(material_)) material_ = 0;
  for (const auto& seat : List_ListItemUpgrades) seat->StopEffect();  // he left before the end
  show();
  UpdateUi();
}
void UpgrdeMultiCon::Close() {
  hide();  // and with it what runs
  run_ = Run::None;
  shows_ = bIsProtectedItem = false;
  items_.clear();
}

// --- what is in it

std::vector<uint64_t> UpgrdeMultiCon::offers(int source) const {
  std::vector<uint64_t> found = upgrades::held([source](const Owned& item) {
    return (item.row->iItem_ItemRank == 0) == (source == 1) && ItemLiveData_New::CheckCanUpgrade(item.item, false);
  });
  if (source == 0)
    std::stable_partition(found.begin(), found.end(), [](uint64_t item) { return GameMain::IsEquiped(item, false); });
  return found;
}
void UpgrdeMultiCon::sourceChanged() {
  bIsProtectedItem = false;
  items_.clear();
  material_ = 0;
  UpdateUi();
}

void UpgrdeMultiCon::ClickListItem(const ItemLiveData_New& clicked) {
  const Owned item = GameMain::owned(clicked.unique);
  if (working() || !item) return;
  if (!GameMain::owned(material_)) material_ = 0;  // he chooses anew
  if (item.row->iItem_EquipType != int(enum_Item_EquipType::Equip))
    ClickMaterialItem(clicked.unique);
  else if (isIn(clicked.unique))
    leave(clicked.unique);
  else
    ClickEquipItem(item);
  UpdateUi();
}
void UpgrdeMultiCon::leave(uint64_t item) {
  std::erase(items_, item);
  goal_ = 0;                                                  // the lowest that makes sense
  UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);  // it may tell of this one
}
void UpgrdeMultiCon::ClickEquipItem(const Owned& item) {
  if (item.item->reinforcement >= upgrades::highest) return toast(tr("UI.UpgradeMultiCon.Limit.Multiple"));
  if (!ItemLiveData_New::CheckCanUpgrade(item.item, false)) return;
  if (!fit(item, GameMain::owned(material_))) {
    items_.clear();
    material_ = 0;
    goal_ = 0;
  }
  const Owned first = GameMain::owned(items_.empty() ? 0 : items_[0]);
  if (first && classOf(*first.row) != classOf(*item.row)) items_.clear();
  if (items_.empty()) UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);
  if (items_.size() >= List_ListItemUpgrades.size()) return toast(tr("UI.UpgradeMultiCon.Limit.Registration"));
  items_.push_back(item.item->unique);
  constexpr int arrives = 0;
  GameMain::OutPoolEffect_UI_ItemIcon_Set(arrives, List_ListItemUpgrades[items_.size() - 1].object());
}
// Lies in its place without being chosen. What was used up is followed by its own kind only.
uint64_t UpgrdeMultiCon::usualStone() const {
  const int usual = material_ && stone() ? stone() : items().GetEnchantMatterIndex(screen().source());
  for (const uint64_t unique : upgrades::held([=](const Owned& one) { return one.item->index == usual; })) {
    const Owned stone = GameMain::owned(unique);
    const auto fits = [&](uint64_t item) { return fit(GameMain::owned(item), stone); };
    if (stone.item->itemLock == ItemLock::UnLock && std::all_of(items_.begin(), items_.end(), fits)) return unique;
  }
  return material_;
}
void UpgrdeMultiCon::ClickMaterialItem(uint64_t unique) {
  const Owned stone = GameMain::owned(unique);
  if (!stone || !upgrades::isEnchantStone(*stone.row)) return;
  if (stone.item->qtx < int(items_.size())) return toast(tr("UI.UpgradeMultiCon.Reinforcedstone.Lack"));
  if (unique != material_) UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);  // it tells of the last one
  material_ = unique;
  for (const uint64_t item : std::vector(items_))
    if (!fit(GameMain::owned(item), stone)) leave(item);
}
void UpgrdeMultiCon::MiniInvenOpen() {
  using Enchants = UICon_MiniInven::Enchants;
  if (working()) return;
  withScreen<UICon_MiniInven>([this, cash = screen().source() == 1](auto& picker) {
    picker.Open_For_EnchantMaterial(cash ? Enchants::WithCash : Enchants::Equipment, false, material_,
                                    Asker(*this).hears([this](const ItemLiveData_New& item) {
                                      if (working() || !activeInScene()) return;
                                      ClickMaterialItem(item.unique);
                                      UpdateUi();
                                      screen().draw();
                                    }));
  });
}

// --- the level

int UpgrdeMultiCon::highest() const {
  int level = -1;
  for (const uint64_t unique : items_)
    if (const Owned item = GameMain::owned(unique)) level = std::max(level, item.item->reinforcement);
  return level;
}
void UpgrdeMultiCon::ClickPhase(int level) {
  if (working() || level <= highest()) return;
  if (items_.empty()) return toast(tr("UI.UpgradeMultiCon.None"));
  goal_ = level;
  draw();
  screen().draw();
}
// Of one pass: the next step of each that is below the level.
int64_t UpgrdeMultiCon::cost() const {
  const Owned stone = GameMain::owned(material_);
  int64_t all = 0;
  for (const uint64_t unique : stone ? items_ : std::vector<uint64_t>{}) {
    const Owned item = GameMain::owned(unique);
    if (!item || item.item->reinforcement >= goal_) continue;
    const auto* step = upgrades::stepTo(item.item->reinforcement + 1, item, stone.row->iSpecialIndex);
    all += step ? step->iEnchant_Cost : 0;
  }
  return all;
}

// --- what it shows

void UpgrdeMultiCon::UpdateUi() {
  if (!shows_) std::erase_if(items_, [](uint64_t item) { return !GameMain::owned(item); });
  if (!working()) {
    if (!GameMain::owned(material_)) material_ = usualStone();
    const int least = std::min(highest() + 1, upgrades::highest);
    goal_ = items_.empty() ? 0 : std::max(goal_, least);
  }
  if (!canProtect()) bIsProtectedItem = false;
  draw();
}
void UpgrdeMultiCon::draw() {
  for (size_t i = 0; i < List_ListItemUpgrades.size() && !shows_; ++i) {
    ListItem_Upgrade& seat = List_ListItemUpgrades[i];
    seat.SetItem(i < items_.size() ? GameMain::inventoryItems_New.find(items_[i]) : nullptr);
    seat._Button_UpgradeProb.shown(i < items_.size());
  }
  _ListItem_EnchantMaterial->SetListItem(
      material_ && stone() ? stone() : items().GetEnchantMatterIndex(screen().source()), material_);
  const int charm = items()._iEnchantLuckyItemIndex;
  _ListItem_EnchantLucky->SetListItem(charm, GameMain::GetItemUnique(charm));
  drawLevels();
}
void UpgrdeMultiCon::drawLevels() {
  if (!working()) from_ = highest();  // the way stays marked while they climb
  for (int level = 1; level <= upgrades::highest; ++level) {
    Widget& button = PhaseSelect[size_t(level) - 1];
    usable(button, level > from_);
    button.look(level > from_ && level <= goal_ ? "choice.on" : "choice");
  }
}
UpgradeFace UpgrdeMultiCon::face() const {
  const Owned stone = GameMain::owned(material_);
  const bool ready = !items_.empty() && stone && stone.item->itemLock != ItemLock::Lock;
  return {.action = tr(working() ? "UI.UpgradeMultiCon.Reinforcement.Cancel" : "UI.UpgradeMultiCon.Reinforcement"),
          .beside = tr("UI.UpgradeMultiCon.Reinforcement.Once"),
          .price = cost(),
          .button = working() || ready ? UpgradeFace::Ready : UpgradeFace::NotYet,
          .protects = screen().source() == 0,
          .skipsFailures = true};
}
void UpgrdeMultiCon::ClickChgButton() { screen().ClickMainTap(int(UpgradeTab::Upgrade)); }

// --- protection

bool UpgrdeMultiCon::canProtect() const {
  constexpr int neverWith = 3906;
  const Owned stone = GameMain::owned(material_),
              charm = GameMain::owned(GameMain::GetItemUnique(items()._iEnchantLuckyItemIndex));
  return !items_.empty() && screen().source() == 0 && highest() <= upgrades::lastCharmed && charm &&
         charm.item->itemLock != ItemLock::Lock && (!stone || stone.item->index != neverWith);
}
void UpgrdeMultiCon::ClickProtectedCheck() {
  if (working()) return;
  if (std::exchange(bIsProtectedItem, false)) return screen().draw();
  if (items_.empty()) return toast(tr("UI.UpgradeMultiCon.None"));
  ask(*this, tr("UI.UpgradeCon.ConfirmUseProtectedItem"), [this] {
    if (!canProtect()) return toast("보호권을 사용할 수 없습니다.");
    NetworkMain::CheckItemProtect(items_);
  });
}

// --- the passes

// Can a step on the way destroy one of them? Where no level is known that does, each can.
bool UpgrdeMultiCon::isRisky() const {
  const Owned stone = GameMain::owned(material_);
  const auto& table = TextDataHolder::GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantBreak;
  const auto* levels = stone ? table.find(stone.row->iSpecialIndex) : nullptr;
  return std::any_of(items_.begin(), items_.end(), [&](uint64_t unique) {
    const Owned item = GameMain::owned(unique);
    const int* breaks = levels && item ? levels->find(item.row->iItem_ItemRank) : nullptr;
    return !breaks || item.item->reinforcement >= *breaks - 1 || goal_ >= *breaks;
  });
}
bool UpgrdeMultiCon::mayGoOn(bool tell) {
  const auto no = [tell](const std::string& why) { return tell ? toast(why) : void(), false; };
  const Owned stone = GameMain::owned(material_);
  if (!stone && working() && items_.empty()) return false;
  if (!stone) return no(tr(working() ? "UI.UpgradeMultiCon.Material.Lack" : "UI.UpgradeMultiCon.Material.Select"));
  if (player::isDead()) return false;
  if (items_.empty()) return no(tr("UI.UpgradeMultiCon.None"));
  if (goal_ == 0) return no(tr("UI.UpgradeMultiCon.Grade.Select"));
  if (working() && left_.empty()) return false;  // all have come so far
  if (GameMain::money < cost()) return no(tr("UI.UpgradeMultiCon.Money.Lack"));
  if (stone.item->itemLock == ItemLock::Lock) return no(tr("UI.UpgradeCon.EnchantMaterial.Lock"));
  if (stone.item->qtx < int((working() ? left_ : items_).size()))
    return no(tr("SYSTEM.NOT.ENOUGHT", {{"<COST>", stone.row->GetName(stone.item->boundType)}}));
  if (protected_ && !bIsProtectedItem) return tell && failed(protectionLost), false;
  return true;
}

void UpgrdeMultiCon::ClickFuntion() {
  if (run_ == Run::Stops) return toast(tr("UI.UpgradeMultiCon.Stop.Waiting"));
  if (run_ == Run::Goes) {
    run_ = Run::Stops;
    return toastGood(tr("UI.UpgradeMultiCon.Reinforcement.Cancel_Request"));
  }
  protected_ = bIsProtectedItem;
  if (!mayGoOn(true)) return;
  if (screen().source() == 0 && !isRisky()) return begin();
  askToBegin(tr("UI.UpgradeMultiCon.Confirm") + tr("UI.UpgradeMultiCon.Warn") + "</color>");
}
void UpgrdeMultiCon::askToBegin(const std::string& question) {
  ask(*this, question, [this, asked = items_] {
    if (working() || items_ != asked || !activeInScene() || !mayGoOn(true)) return;
    begin();
    screen().draw();
  });
}
void UpgrdeMultiCon::begin() {
  left_ = items_;
  run_ = Run::Goes;
  start(run());
}
Routine UpgrdeMultiCon::run() {
  auto over = [this] { return answered_ || !upgrades::waits(); };
  while (run_ == Run::Goes && mayGoOn(true)) {
    answered_ = false;
    NetworkMain::ItemMultiUpgrade(left_, material_, bIsProtectedItem);
    co_await until(over);
    if (!answered_) break;  // no reply came
    co_await seconds(1.8);
    shows_ = false;
    for (const auto& seat : List_ListItemUpgrades) seat->StopEffect();
    UpdateUi();
  }
  end();
}
void UpgrdeMultiCon::end() {
  run_ = Run::None;
  shows_ = false;
  goal_ = 0;
  UpdateUi();
  screen().draw();
  SceneObject& button = screen()._Image_UpgradeBtn.object();
  Taps::comesUp(button);  // he may be about to stop it, and doesn't mean to begin anew
  for (const Touch& one : InputState::touches())
    if (button.screenRect().contains(one.position)) Pointer::dropClick(int(one.id));
}

void UpgrdeMultiCon::took(const std::vector<BatchOutcome>& outcomes) {
  if (run_ == Run::None) return;  // too late: the bag has it, and nothing waits to clear the places again
  bool good = false, bad = false;
  answered_ = shows_ = true;
  for (const BatchOutcome& one : outcomes) {
    const bool success = one.result == EnchantResult::Success;
    (success ? good : bad) = true;
    for (const auto& seat : List_ListItemUpgrades) {
      if (seat->unique() != one.item) continue;
      if (one.result != EnchantResult::Destroyed) seat->SetItem(GameMain::inventoryItems_New.find(one.item));
      if (const auto state = stateOf(one)) seat->StateChange(*state, 0, effect, stands);
    }
    const bool tried = one.result >= EnchantResult::Kept && one.result < EnchantResult::Destroyed;
    const bool out = success ? one.level >= upgrades::highest : !tried || screen().skipsFailures();
    if (out) std::erase(items_, one.item);
    if (out || (success && one.level >= goal_)) std::erase(left_, one.item);
    if (success && bIsProtectedItem && one.level > upgrades::lastCharmed) run_ = Run::Stops;
  }
  UISoundManager::StartSound(SoundType::강화_시도);
  if (good) GameMain::SoundEffect("Sound_Rein_Success", false, true);
  if (bad) GameMain::SoundEffect("Sound_Rein_Fail", false, true);
}
void UpgrdeMultiCon::refused(int result) {
  UISoundManager::StartSound(SoundType::강화_시도);
  if (result == protectionLost) bIsProtectedItem = false;
}
