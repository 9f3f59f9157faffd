#include "features/upgrade/older/OlderBatch.h"

#include "core/Player.h"
#include "core/Wallet.h"
#include "core/WordParticles.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/upgrade/older/OlderUpgrades.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "world/control/PlayerControl.h"

namespace {
std::string lacks(const GameMain::Owned& stone) {
  return withParticles(stone.row->strItem_Name + "이(가) 부족합니다.");
}
}  // namespace

// --- what is in it

void OlderBatch::Close() {
  UpgrdeMultiCon::Close();
  target_ = 0;
  reached_ = done_ = false;
}
std::vector<uint64_t> OlderBatch::offers(int source) const {
  std::vector<uint64_t> found = upgrades::held([source](const Owned& item) {
    return (item.row->iItem_ItemRank == 0) == (source == 1) && item.item->reinforcement < older::highestStep(item) &&
           ItemLiveData_New::CheckCanUpgrade(item.item, false);
  });
  const auto grade = [](uint64_t item) { return GameMain::owned(item).row->iItem_ItemRank; };
  std::stable_sort(found.begin(), found.end(), [=](uint64_t a, uint64_t b) { return grade(a) > grade(b); });
  return found;
}
bool OlderBatch::fits(const Owned& item) const {
  const Owned first = GameMain::owned(items_.empty() ? 0 : items_[0]);
  return !first || first.row->iItem_ItemRank == item.row->iItem_ItemRank;
}
void OlderBatch::ClickListItem(const ItemLiveData_New& item) {
  if (!PlayerControl::IsLock() && !PlayerControl::IsStun()) UpgrdeMultiCon::ClickListItem(item);
}
void OlderBatch::ClickEquipItem(const Owned& item) {
  if (!fits(item)) return toast("등급이 같은 아이템을 선택해주세요.");
  if (items_.size() >= List_ListItemUpgrades.size()) return toast("더 이상 등록이 불가능 합니다.");
  UpgrdeMultiCon::ClickEquipItem(item);
}

void OlderBatch::ClickMaterialItem(uint64_t unique) {
  const Owned stone = GameMain::owned(unique);
  if (stone && upgrades::isEnchantStone(*stone.row) && stone.item->qtx < int(items_.size())) return toast(lacks(stone));
  UpgrdeMultiCon::ClickMaterialItem(unique);
}

// --- the level

int OlderBatch::safeLevel() const {
  const Owned stone = GameMain::owned(material_), first = GameMain::owned(items_.empty() ? 0 : items_[0]);
  const auto& steps = TextDataHolder::GetTextData_ItemEnchantInfo();
  return stone && first ? steps.GetSafeStep(stone.row->iSpecialIndex, first.row->iItem_ItemRank) : 0;
}
int OlderBatch::lastLevel() const {
  const Owned first = GameMain::owned(items_.empty() ? 0 : items_[0]);
  return first ? older::highestStep(first) : upgrades::highest;
}
void OlderBatch::ClickPhase(int level) {
  if (working() || items_.empty() || level <= highest() || level > lastLevel()) return;
  target_ = level == target_ ? 0 : level;
  UpdateUi();
  screen().draw();
}
void OlderBatch::UpdateUi() {
  if (!working()) {
    if (target_ <= highest() || items_.empty()) target_ = 0;
    goal_ = target_;
  }
  UpgrdeMultiCon::UpdateUi();
}
void OlderBatch::drawLevels() {
  const int reached = highest(), safe = safeLevel(), last = lastLevel();
  for (int level = 1; level <= upgrades::highest; ++level) {
    Widget& button = PhaseSelect[size_t(level) - 1];
    usable(button, !working() && level > reached && level <= last);
    button.look(level == target_ ? "choice.on" : "choice");
    UIManager::SetTextColor(level <= safe ? enum_TextColor::Green : enum_TextColor::White, button);
  }
}

// --- the charms, one for each item

bool OlderBatch::hasCharms() const {
  return GameMain::GetInvenItemCount(items()._iEnchantLuckyItemIndex) >= std::max(int(items_.size()), 1);
}
bool OlderBatch::canProtect() const { return hasCharms() && UpgrdeMultiCon::canProtect(); }
void OlderBatch::ClickProtectedCheck() {
  if (!working() && !bIsProtectedItem && !hasCharms()) return toast("행운의 부적이 부족합니다.");
  UpgrdeMultiCon::ClickProtectedCheck();
}

// --- the passes

UpgradeFace OlderBatch::face() const {
  UpgradeFace its = UpgrdeMultiCon::face();
  its.action = done_ ? "확인" : working() ? "취소" : "강화 시작";
  its.beside.clear();
  return its;
}
bool OlderBatch::mayGoOn(bool tell) {
  const auto no = [tell](const std::string& why) { return tell ? toast(why) : void(), false; };
  const bool goesOn = working();
  if (goesOn && left_.empty()) return false;
  if (player::isDead()) return false;
  if (items_.empty()) return no("강화할 아이템이 없습니다.");
  const Owned stone = GameMain::owned(material_);
  if (!stone) return no("강화 재료를 선택해주세요.");
  if (stone.item->qtx < int((goesOn ? left_ : items_).size())) return no(lacks(stone));
  if (GameMain::money < cost()) return no("엽전이 부족합니다.");
  return UpgrdeMultiCon::mayGoOn(tell);
}
void OlderBatch::ClickFuntion() {
  if (std::exchange(done_, false)) {
    items_.clear();
    material_ = 0;
    bIsProtectedItem = false;
    return UpdateUi();
  }
  if (working()) return UpgrdeMultiCon::ClickFuntion();
  protected_ = bIsProtectedItem;
  if (!mayGoOn(true)) return;
  const bool risky = (target_ ? target_ : highest() + 1) > safeLevel();
  askToBegin((target_ ? fmt::format("+{}강까지 ", target_) : "선택한 아이템들을 ") +
             (risky ? "강화를 시도하시겠습니까?\n\n<color=#ff0000>해당 강화까지 도전시 파괴, 유지, 초기화가 될 수 "
                      "있으며 \n 해당 강화까지 계속 도전하게 됩니다.</color>"
                    : "강화 하시겠습니까?"));
}
void OlderBatch::took(const std::vector<BatchOutcome>& outcomes) {
  UpgrdeMultiCon::took(outcomes);
  if (target_ == 0) left_.clear();
  reached_ = left_.empty();
}
void OlderBatch::end() {
  done_ = std::exchange(reached_, false);
  UpgrdeMultiCon::end();
}
void OlderBatch::refused(int) {
  toast("오류가 발생했습니다.");
  screen().Close();
}

// --- its screen

const upgrades::TabKind* ItemMultiUpgradeUIContainer::kindOf(UpgradeTab tab) const {
  static constexpr upgrades::TabKind own{"_MultyUpgradeCon",
                                         [](SceneObject& node) -> UpgradeCon_Base& { return node.add<OlderBatch>(); }};
  return tab == UpgradeTab::MultyUpgrade ? &own : nullptr;
}
void ItemMultiUpgradeUIContainer::Open(uint64_t _materialUnique) {
  const GameMain::Owned stone = GameMain::owned(_materialUnique);
  if (!stone) return;
  if (activeSelf()) Close();
  Open();
  ClickTapInventory(stone.item->index == items()._iEnchantCashIndex);
  ClickListItem(*stone.item);
}
void ItemMultiUpgradeUIContainer::ClickListItem(SceneObject& row) {
  // A dimmed one tells why.
  if (const auto* item = GameMain::inventoryItems_New.find(row.get<ListItem_Upgrade>()->unique())) ClickListItem(*item);
}
void ItemMultiUpgradeUIContainer::TargetLevelSelected(int level) { tabAs<OlderBatch>()->ClickPhase(level + 1); }
void ItemMultiUpgradeUIContainer::ButtonExceptionClick() {
  if (!tab().working()) ClickEffFail();
}
void ItemMultiUpgradeUIContainer::ButtonInfoClick() {
  const std::string help = TextDataHolder::GetTextData_Define().text("MultiEnchant_Help");
  if (!help.empty()) UIManager::ConfirmWin_Explain(brokenLines(help), "알림");
}
