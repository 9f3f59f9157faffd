#include "features/upgrade/older/ItemMultiUpgradeUIContainer.h"

#include "core/Player.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "features/upgrade/batch/BatchMessages.h"
#include "ui/dialogs/Questions.h"
#include "world/control/PlayerControl.h"

using enum MainItemIndex;

ItemMultiUpgradeUIContainer* ItemMultiUpgradeUIContainer::now() {
  const auto all = Scenes::all<ItemMultiUpgradeUIContainer>(false);
  return all.empty() ? nullptr : all.front();
}
void ItemMultiUpgradeUIContainer::Open(uint64_t _materialUnique) {
  const GameMain::Owned stone = GameMain::owned(_materialUnique);
  if (!stone) return;
  if (activeSelf()) Close();
  m_bOpenCheongGangseog = stone.row->iItem_Index == items()._iEnchantCashIndex;
  Open();
}
void ItemMultiUpgradeUIContainer::Close() {
  UICon::Close();
  chosen_.clear();
  pass_ = Pass::None;
  m_bOpenCheongGangseog = false;
}
void ItemMultiUpgradeUIContainer::OnItemsChanged() {
  if (pass_ != Pass::None) return draw();
  EquipInventorySetting();
  std::erase_if(chosen_, [this](uint64_t item) { return !find(item); });
  SelectedItemListUpdate();
  draw();
}

// --- the items

void ItemMultiUpgradeUIContainer::EquipInventorySetting() {
  const auto canGoIn = [](const GameMain::Owned& item) {
    return item.row->iItem_EquipType == int(enum_Item_EquipType::Equip) &&
           item.item->reinforcement < older::highestStep(older::isCash(item)) &&
           ItemLiveData_New::CheckCanUpgrade(item.item, false);
  };
  m_MultiUpgradeItemDatas.clear();
  for (const uint64_t unique : upgrades::held(canGoIn)) {
    const GameMain::Owned item = GameMain::owned(unique);
    constexpr int aboveAll = 99;
    m_MultiUpgradeItemDatas.push_back({.keyUnique = unique,
                                       .rank = older::isCash(item) ? aboveAll : item.row->iItem_ItemRank,
                                       .maxUpgrade = item.item->reinforcement + 1});
  }
  std::stable_sort(m_MultiUpgradeItemDatas.begin(), m_MultiUpgradeItemDatas.end(),
                   [](const auto& a, const auto& b) { return a.rank > b.rank; });
}
// After the last pass: whoever has come to the top can go no further, and the others are to take one step more.
void ItemMultiUpgradeUIContainer::EquipInventoryChange() {
  std::erase_if(m_MultiUpgradeItemDatas, [](const MultiUpgradeItem& one) {
    const GameMain::Owned item = GameMain::owned(one.keyUnique);
    return !item || item.item->reinforcement >= older::highestStep(older::isCash(item));
  });
  std::erase_if(chosen_, [this](uint64_t item) { return !find(item); });
  for (MultiUpgradeItem& one : m_MultiUpgradeItemDatas)
    one.maxUpgrade = GameMain::owned(one.keyUnique).item->reinforcement + 1;
}
void ItemMultiUpgradeUIContainer::SelectedItemListUpdate() {
  for (size_t i = 0; i < m_SelectedUpgradeItems.size(); ++i) {
    m_SelectedUpgradeItems[i].ItemInit();
    if (i < chosen_.size()) m_SelectedUpgradeItems[i].SetItem(GameMain::inventoryItems_New.find(chosen_[i]));
  }
}

MultiUpgradeItem* ItemMultiUpgradeUIContainer::find(uint64_t item) {
  const auto found = std::find_if(m_MultiUpgradeItemDatas.begin(), m_MultiUpgradeItemDatas.end(),
                                  [=](const MultiUpgradeItem& one) { return one.keyUnique == item; });
  return found == m_MultiUpgradeItemDatas.end() ? nullptr : &*found;
}
std::vector<uint64_t> ItemMultiUpgradeUIContainer::left() {
  std::vector<uint64_t> all = chosen_;
  std::erase_if(all, [this](uint64_t unique) {
    const GameMain::Owned item = GameMain::owned(unique);
    const MultiUpgradeItem* const its = find(unique);
    return !item || !its || item.item->reinforcement >= its->maxUpgrade;
  });
  return all;
}
int ItemMultiUpgradeUIContainer::highestLevel() const {
  int level = 0;
  for (const uint64_t unique : chosen_)
    if (const GameMain::Owned item = GameMain::owned(unique)) level = std::max(level, item.item->reinforcement);
  return level;
}

void ItemMultiUpgradeUIContainer::EquipItemSelect(uint64_t unique) {
  const MultiUpgradeItem* const its = find(unique);
  if (!its || pass_ != Pass::None || PlayerControl::IsLock() || PlayerControl::IsStun()) return;
  if (std::erase(chosen_, unique)) {
    if (chosen_.empty()) m_SelectLevel = 0;
  } else {
    if (!chosen_.empty() && find(chosen_[0])->rank != its->rank) return toast("등급이 같은 아이템을 선택해주세요.");
    if (chosen_.size() >= m_SelectedUpgradeItems.size()) return toast("더 이상 등록이 불가능 합니다.");
    chosen_.push_back(unique);
    if (chosen_.size() == 1) {  // the usual stone comes with it; the charm never does
      const MainItemIndex usual = forCash() ? CheongGangseog : older::held(Hyuncheol) ? Hyuncheol : JinHyuncheol;
      m_MaterialIndex = older::held(usual) ? usual : None;
      charm_ = false;
    }
  }
  SelectedItemListUpdate();
  draw();
}

// --- the level

void ItemMultiUpgradeUIContainer::TargetLevelSelected(int level) {
  if (pass_ != Pass::None || level > older::highestStep(forCash())) return;
  m_SelectLevel = level;
  draw();
}

// --- the stones and the charm

MainItemIndex ItemMultiUpgradeUIContainer::materialAt(int slot) const {
  const MainItemIndex what = older::usualMaterials[size_t(slot)];
  return forCash() && what != LuckyCharm ? CheongGangseog : what;
}
void ItemMultiUpgradeUIContainer::ClickMaterialButton(int material_Type) {
  if (pass_ != Pass::None || chosen_.empty()) return;
  const MainItemIndex what = materialAt(material_Type);
  const bool takesBack = what == LuckyCharm ? charm_ : m_MaterialIndex == what;
  if (!takesBack && older::countOf(what) < int(chosen_.size())) return toast(older::lacks(what));
  if (what == LuckyCharm)
    charm_ = !takesBack;
  else
    m_MaterialIndex = takesBack ? None : what;
  draw();
}
// One for each item, and none of them too far for it.
bool ItemMultiUpgradeUIContainer::charmFits() {
  const std::vector<uint64_t> items = left();
  return !forCash() && older::countOf(LuckyCharm) >= int(items.size()) &&
         std::all_of(items.begin(), items.end(),
                     [](uint64_t item) { return GameMain::owned(item).item->reinforcement <= upgrades::lastCharmed; });
}
int64_t ItemMultiUpgradeUIContainer::cost() {
  int64_t sum = 0;
  for (const uint64_t item : left())
    if (const auto* step = older::nextStep(GameMain::owned(item), m_MaterialIndex)) sum += step->iEnchant_Cost;
  return sum;
}

// --- what it shows

void ItemMultiUpgradeUIContainer::draw() {
  const bool canBe = m_SelectLevel > highestLevel() && m_SelectLevel <= older::highestStep(forCash());
  if (pass_ == Pass::None && !canBe) m_SelectLevel = 0;
  charm_ = charm_ && charmFits();
  for (MultiUpgradeItem& one : m_MultiUpgradeItemDatas) {
    one.dataAction = chosen_.empty()                      ? DataAction::None
                     : one.keyUnique == chosen_[0]        ? DataAction::FirstSelect
                     : holds(chosen_, one.keyUnique)      ? DataAction::Select
                     : one.rank == find(chosen_[0])->rank ? DataAction::SelectAble
                                                          : DataAction::SelectDisable;
  }
  m_ItemInfinityScroll->DataUpdate(m_MultiUpgradeItemDatas);
  const int safe = older::safeLevel(first(), m_MaterialIndex);
  for (size_t i = 0; i < obj_LevelSelects.size(); ++i) {
    TargetUpgradeLevel& button = obj_LevelSelects[i];
    button.level = int(i) + 1;
    button.HideCheck(highestLevel(), safe);
    button.Select(button.level == m_SelectLevel);
  }
  drawMaterials();
  drawButton();
  m_ExceptionCheck.shown(m_ExceptionFail);
  m_BlockInventory.shown(pass_ == Pass::Repeats || pass_ == Pass::Ended);
}
void ItemMultiUpgradeUIContainer::drawMaterials() {
  const int needed = std::max(int(left().size()), 1);
  const auto state = [&](MainItemIndex what) {
    if (chosen_.empty() || (what == LuckyCharm && !charmFits())) return MaterialSlot::Closed;
    if (older::countOf(what) < needed) return MaterialSlot::Lacking;
    return what == m_MaterialIndex || (what == LuckyCharm && charm_) ? MaterialSlot::Chosen : MaterialSlot::Ready;
  };
  m_MaterialCash->setActive(forCash());
  m_MaterialCash->show(CheongGangseog, state(CheongGangseog));
  for (size_t i = 0; i < m_MaterialObject.size(); ++i) {
    m_MaterialObject[i].setActive(!forCash());
    m_MaterialObject[i].show(older::usualMaterials[i], state(older::usualMaterials[i]));
  }
}
void ItemMultiUpgradeUIContainer::drawButton() {
  txt_MyCoin = grouped(GameMain::money);
  showPrice(txt_UseCoin, cost(), GameMain::money);
  txt_UpgradeButton = pass_ == Pass::Ended ? "확인" : pass_ == Pass::Repeats ? "취소" : "강화 시작";
  const bool ready = m_MaterialIndex != None && older::countOf(m_MaterialIndex) >= int(chosen_.size());
  m_UpgradeButton.dimmed(pass_ == Pass::None && !chosen_.empty() && !ready);  // a tap tells why
}

// --- the passes

bool ItemMultiUpgradeUIContainer::UpgradeAbleCheck() {
  const auto no = [](const std::string& why) { return toast(why), false; };
  const std::vector<uint64_t> items = left();
  if (player::isDead()) return false;
  if (items.empty()) return no("강화할 아이템이 없습니다.");
  if (m_MaterialIndex == None) return no("강화 재료를 선택해주세요.");
  if (older::countOf(m_MaterialIndex) < int(items.size())) return no(older::lacks(m_MaterialIndex));
  if (GameMain::money < cost()) return no("엽전이 부족합니다.");
  return true;
}
void ItemMultiUpgradeUIContainer::ButtonUpgradeClick() {
  if (pass_ == Pass::Waits) return;
  if (pass_ == Pass::Repeats) return UpgradeCancle();
  if (pass_ == Pass::Ended) return UpgradeComplete();
  if (!UpgradeAbleCheck()) return;
  const int goal = m_SelectLevel ? m_SelectLevel : highestLevel() + 1;
  const bool risky = goal > older::safeLevel(first(), m_MaterialIndex);
  const std::string what = m_SelectLevel ? fmt::format("+{}강까지 ", m_SelectLevel) : "선택한 아이템들을 ";
  ask(*this,
      what + (risky ? "강화를 시도하시겠습니까?\n\n<color=#ff0000>해당 강화까지 도전시 파괴, 유지, 초기화가 될 수 "
                      "있으며 \n 해당 강화까지 계속 도전하게 됩니다.</color>"
                    : "강화 하시겠습니까?"),
      [this, asked = chosen_] {
        if (activeSelf() && pass_ == Pass::None && chosen_ == asked) Upgrade();
      });
}
void ItemMultiUpgradeUIContainer::Upgrade() {
  if (!UpgradeAbleCheck()) return UpgradeCancle();
  for (const uint64_t item : chosen_)
    if (m_SelectLevel) find(item)->maxUpgrade = m_SelectLevel;
  pass_ = Pass::Waits;
  NetworkMain::ItemMultiUpgrade(left(), older::held(m_MaterialIndex).item->unique, charm_);
  draw();
}
void ItemMultiUpgradeUIContainer::ItemMultiUpgradeResult(const std::vector<BatchOutcome>& outcomes) {
  if (pass_ != Pass::Waits) return;
  for (const BatchOutcome& one : outcomes)
    if (one.result == EnchantResult::Destroyed || (one.result != EnchantResult::Success && m_ExceptionFail))
      std::erase(chosen_, one.item);
  pass_ = m_SelectLevel && !left().empty() ? Pass::Repeats : Pass::Ended;
  m_ResultGet = true;
  m_Time = 0;
  for (const auto& place : m_SelectedUpgradeItems)
    if (const auto* item = GameMain::inventoryItems_New.find(place->unique())) place->SetItem(item);
  if (pass_ == Pass::Ended) EquipInventoryChange();
  draw();
}
void ItemMultiUpgradeUIContainer::refused() {
  toast("오류가 발생했습니다.");
  Close();
}
void ItemMultiUpgradeUIContainer::onFrame() {
  if (pass_ == Pass::Waits && !upgrades::waits()) return UpgradeCancle();  // no reply came
  if (!m_ResultGet || (m_Time += Clock::frameTime()) < m_EffectTime + m_StandTime) return;
  m_ResultGet = false;
  if (pass_ != Pass::Repeats) return SelectedItemListUpdate();
  for (const auto& place : m_SelectedUpgradeItems) place->StopEffect();
  Upgrade();
}
void ItemMultiUpgradeUIContainer::UpgradeCancle() {
  pass_ = Pass::None;
  m_ResultGet = false;
  EquipInventoryChange();
  SelectedItemListUpdate();
  draw();
}
void ItemMultiUpgradeUIContainer::UpgradeComplete() {
  pass_ = Pass::None;
  m_ResultGet = charm_ = m_ExceptionFail = false;
  m_MaterialIndex = None;
  m_SelectLevel = 0;
  chosen_.clear();
  m_InfoContainer.hide();
  EquipInventorySetting();
  SelectedItemListUpdate();
  draw();
  m_ItemInfinityScroll->SetLine(1);
}

void ItemMultiUpgradeUIContainer::ButtonExceptionClick() {
  if (pass_ != Pass::None) return;
  m_ExceptionFail = !m_ExceptionFail;
  draw();
}
void ItemMultiUpgradeUIContainer::ButtonInfoClick() {
  m_Text_Info = brokenLines(TextDataHolder::GetTextData_Define().text("MultiEnchant_Help"));
  m_InfoContainer.show();
}

void ItemMultiUpgradeUIContainer_New::ItemMultiUpgradeResult(const std::vector<BatchOutcome>& outcomes) {
  ItemMultiUpgradeUIContainer::ItemMultiUpgradeResult(outcomes);
  for (const BatchOutcome& one : outcomes)
    for (const auto& place : m_SelectedUpgradeItems)
      if (const auto state = stateOf(one); state && place->unique() == one.item)
        place->StateChange(*state, 0, m_EffectTime, m_StandTime);
}
