#include "features/companions/UICon_Confirm_Sinsung.h"

#include "core/Items.h"
#include "core/Wallet.h"
#include "data/companions/TextData_SinSeongInfo.h"
#include "data/items/TextData_DoonGapJadeInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/companions/CompanionKind.h"
#include "features/companions/Companions.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/ItemTexts.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/services/SimpleNamingCon.h"
#include "ui/services/SmallServices.h"

WINDOW(UICon_Confirm_Sinsung, UICon_Confirm_Sinsung, Small, UIMiddle, 0)
OPENS(openSinsung, UICon_Confirm_Sinsung, Open)

namespace {
using Type = enum_SinsungType;
constexpr const char* neverAsk = "ConfirmSinSungEnChantAlarm";
constexpr int rare = 5;  // from this grade on

// What both kinds' tables say of a material.
struct Material {
  enum_CostType currency = enum_CostType::Coin;
  int cost = 0, mostLocks = 0;
  std::vector<int> counts;  // by how many traits stay
  std::vector<class_EnchantOption> options;
  int count(size_t locks) const { return counts.empty() ? 1 : counts[std::min(locks, counts.size() - 1)]; }
};
std::optional<Material> materialOf(Type type, int item) {
  const auto read = [](const auto* row) -> std::optional<Material> {
    if (!row) return {};
    return Material{row->iCostType == 1 ? enum_CostType::Gold : enum_CostType::Coin, row->iCost, row->iMaxLockCount,
                    row->EnchantLockList, row->EnchantOptionList};
  };
  if (type == Type::Sinsu)
    return read(TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.find(item));
  return read(TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo.find(item));
}
std::optional<Material> materialOf(Type type, const GameMain::Owned& item) {
  return item ? materialOf(type, item.item->index) : std::nullopt;
}
ItemDetailType kindOfMaterial(Type type) {
  return type == Type::Sinsu ? ItemDetailType::Sinsu_EngraveMaterial : ItemDetailType::Transform_EngraveMaterial;
}

// The row without an item divides each stat's range into grades.
int gradeOf(Type type, int stat, int value) {
  const std::optional<Material> bands = materialOf(type, 0);
  for (const class_EnchantOption& band : bands ? bands->options : std::vector<class_EnchantOption>{}) {
    if (band.iEnchantOption != stat) continue;
    const int grades = band.iMaxGrade - band.iMinGrade + 1;
    const int step = grades > 0 ? std::max(1, (band.iMax - band.iMin) / grades) : 1;
    return std::clamp((value - band.iMin) / step + 1, band.iMinGrade, std::max(band.iMinGrade, band.iMaxGrade));
  }
  return 0;
}
}  // namespace

void CompanionCard::show(Type kind, int piece) {
  const bool beast = kind == Type::Sinsu;
  const int used = companionKind(beast ? GachaType::SUHO : GachaType::TRANSFORM).inUse();
  const int skin = beast ? GameMain::_iSinsu_SkinIndex : GameMain::_iTransform_SkinIndex;
  Icon->show(cardKind(beast ? GachaType::SUHO : GachaType::TRANSFORM), piece);
  Image_Selected.shown(used == piece);
  Image_AppearanceSelected.shown((skin == 0 && !beast ? used : skin) == piece);
}

// --- rows

void ListItem_SinsungStat::SetListItem(int stat, int value, int grade) {
  object().setActive(stat > 0);
  if (stat <= 0) return;
  const auto [name, amount] = items().statAndValue(stat, value);
  _Text_Stat = name;
  _Text_StatValue = "+" + grouped(value) + (amount.ends_with('%') ? "%" : "");
  _Text_Stat.textColor(grade > 0 ? items().GetItemColor(grade, false) : colors::white);
  ui::shineBehind(object(), ui::effectOfGrade(grade));
}
void ListItem_SinsungStat::LockChange(bool locked) {
  _Image_Lock.sprite(locked ? "Icon_Lock_Bundle" : "Icon_Unlock_Bundle");
  _Image_Lock.color(locked ? colors::white : Color{0.5f, 0.5f, 0.5f, 1});
}
void ListItem_SinsungStat::ClickLock() { above<UICon_Confirm_Sinsung>(*this).lock(*this); }

// --- the window

void UICon_Confirm_Sinsung::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { draw(); });
  follow(*this, companions::changed, [this] { draw(); });
}
void UICon_Confirm_Sinsung::Open(Type type, int index, uint64_t material) {
  type_ = type;
  index_ = index;
  locked_.clear();
  waiting_ = GameMain::_SinsungSaveData.dwSinsungInfo;
  if (!stats()) return Close();
  Open();
  Taps::asks(object());  // the next tap would pay
  const char* const title = type == Type::Sinsu ? "UI.SINSU.SINSUNG_OPEN" : "UI.Transform.Engrave.FuntionButtonName";
  _Text_Title = tr(title);
  _Text_Enchant = tr(title);
  _Text_Keep = tr("UI.ENCHANT.EFFECT.CHANGE_KEEP");
  _Text_Change = tr("UI.ENCHANT.EFFECT.CHANGE");
  SetSinsungItem(GameMain::owned(material) ? material : firstMaterial());
}

void UICon_Confirm_Sinsung::Close() {
  if (activeSelf()) UIManager::UIClose(enum_UICon::UICon_MiniInven);  // where he was choosing another material
  PopUp::Close();
}

bool UICon_Confirm_Sinsung::undecided() const {
  const SinsungSaveData& rolled = GameMain::_SinsungSaveData;
  return rolled.SinsungType == type_ && rolled.iIndex == index_ && rolled.dwSinsungInfo == waiting_;
}
const OrderedMap<int, int>* UICon_Confirm_Sinsung::stats() const {
  if (type_ == Type::Sinsu) {
    const SinSuData* beast = GameMain::dicSinSu_HoldData.find(index_);
    return beast ? &beast->dic_SinSungStat : nullptr;
  }
  const TransformData* form = type_ == Type::Transform ? GameMain::dicTransform_HoldData.find(index_) : nullptr;
  return form ? &form->dic_SinSungStat : nullptr;
}

// A locked one only shows that he has some.
uint64_t UICon_Confirm_Sinsung::firstMaterial() const {
  uint64_t found = 0;
  for (const auto& [unique, item] : GameMain::inventoryItems_New) {
    if (!materialOf(type_, GameMain::owned(unique))) continue;
    if (item.itemLock == ItemLock::UnLock) return unique;
    if (!found) found = unique;
  }
  return found;
}
void UICon_Confirm_Sinsung::SetSinsungItem(uint64_t unique) {
  if (std::exchange(material_, unique) != unique) locked_.clear();
  draw();
}

void UICon_Confirm_Sinsung::draw() {
  const OrderedMap<int, int>* traits = stats();
  if (!traits) return Close();
  if (!GameMain::owned(material_)) {  // he chooses the next one himself, unless all are locked
    const uint64_t other = firstMaterial();
    if (material_ == 0 || (other != 0 && GameMain::owned(other).item->itemLock != ItemLock::UnLock)) {
      material_ = other;
      locked_.clear();
    }
  }
  std::erase_if(locked_, [&](int stat) { return !traits->contains(stat); });

  _ListItem_Companion->show(type_, index_);
  _Obj_NonSinsung.shown(traits->empty());
  size_t row = 0;
  for (const auto& [stat, value] : *traits) {
    if (row >= SinSung_Stat_Before.size()) break;
    SinSung_Stat_Before[row].SetListItem(stat, value, gradeOf(type_, stat, value));
    SinSung_Stat_Before[row++].LockChange(locked_.count(stat));
  }
  while (row < SinSung_Stat_Before.size()) SinSung_Stat_Before[row++].SetListItem(0, 0, 0);

  const GameMain::Owned item = GameMain::owned(material_);
  Material material = materialOf(type_, item).value_or(Material{});
  if (item) {
    _ListItem_SinsungItem->_ItemIcon->SetItemIcon(item.item);
  } else {
    for (const auto& [index, its] : items().m_dicTextData_ItemInfo_New)
      if (ItemDetailType(its.iItem_DetailType) == kindOfMaterial(type_)) {
        _ListItem_SinsungItem->_ItemIcon->SetItemIcon(index, false, 0);
        material = materialOf(type_, index).value_or(material);  // he sees what it will cost
        break;
      }
  }
  _ListItem_SinsungItem->_Image_Blur.shown(!item);
  Text_ConsumeCount = tr("UI.SINSUNG.ENCHANT_COST_COUNT") + std::to_string(item ? material.count(locked_.size()) : 1);
  _Image_Cost.sprite(UIManager::GetCostIconStr(material.currency));
  const bool canPay = showPrice(Text_Cost, material.cost, UIManager::GetValueOfPriceType(material.currency));
  usable(_Button_Enchant, item && item.item->itemLock == ItemLock::UnLock && canPay);

  usable(_Button_Keep, undecided());
  usable(_Button_Change, undecided());
}

void UICon_Confirm_Sinsung::lock(const ListItem_SinsungStat& its) {
  const OrderedMap<int, int>* traits = stats();
  if (!traits) return;
  size_t row = 0;
  while (&SinSung_Stat_Before[row] != &its) ++row;
  const int stat = traits->keys().at(row);
  if (locked_.erase(stat) == 0) {
    const std::optional<Material> material = materialOf(type_, GameMain::owned(material_));
    if (!material) return toast(tr("UI.SINSUNG.LOCK_UNIQUE_ERROR"));
    if (int(locked_.size()) >= material->mostLocks) return toast(tr("UI.SINSUNG.LOCK_MAX_ERROR"));
    locked_.insert(stat);
  }
  draw();
}

void UICon_Confirm_Sinsung::ClickSinSungEnchant() {
  const OrderedMap<int, int>* traits = stats();
  if (!traits || !GameMain::owned(material_)) return;
  const bool atRisk = std::any_of(traits->begin(), traits->end(), [this](const auto& trait) {
    return !locked_.count(trait.first) && gradeOf(type_, trait.first, trait.second) >= rare;
  });
  if (!atRisk || UIManager::GetConfirmCheck(neverAsk)) return ChangeSinsungEnchant();
  const auto answered = [this, type = type_, index = index_](bool confirm, bool check) {
    if (!confirm || type != type_ || index != index_) return;
    UIManager::SetConfirmCheck(neverAsk, check);
    ChangeSinsungEnchant();
  };
  UIManager::ConfirmWin_Check(Asker(*this).hears(answered), tr("UI.CONFIRM_WARNNING"),
                              tr("UI.SINSUNG.ENCHANT.CONFIRM_WARNNING"), tr("UI.SINSUNG.ENCHANT.CONFIRM_WARNNING_SKIP"),
                              tr("UI.ConFirm.Check"), false);
}
void UICon_Confirm_Sinsung::ChangeSinsungEnchant() {
  constexpr int ofBeast = 1, ofForm = 3;  // the answers say 2 for a transformation
  const OrderedMap<int, int>* traits = stats();
  if (!traits) return;
  UIManager::closeAsides();
  int lockedRows = 0, row = 0;
  for (const auto& [stat, value] : *traits) lockedRows |= int(locked_.count(stat)) << row++;
  NetworkMain::SinSung_Enchant(type_ == Type::Sinsu ? ofBeast : ofForm, index_, material_, lockedRows);
}

void UICon_Confirm_Sinsung::decide(bool change) {
  constexpr int taken = 1, kept = 2;
  const bool beast = type_ == Type::Sinsu;
  const char* const text = change  ? beast ? "UI.SINSUNG.ENCHANT_SINSU_CONFIRM" : "UI.SINSUNG.ENCHANT_TRANSFORM_CONFIRM"
                           : beast ? "UI.SINSUNG.ENCHANT_SINSU_CANCEL"
                                   : "UI.SINSUNG.ENCHANT_TRANSFORM_CANCEL";
  ask(*this, tr(text), [this, change, type = type_] {
    Play_Sound("Sound_UI_Enchant");
    NetworkMain::Apply_SinSung_Buyeo(change ? taken : kept, int(type));
  });
}

void UICon_Confirm_Sinsung::MiniInvenOpen() {
  withScreen<UICon_MiniInven>([this, type = type_](UICon_MiniInven& picker) {
    picker.Open_For_SinsungMaterial(type == Type::Sinsu, material_,
                                    Asker(*this).hears([this, type](const ItemLiveData_New& item) {
                                      if (activeSelf() && type == type_) SetSinsungItem(item.unique);
                                    }));
  });
}
void UICon_Confirm_Sinsung::_SimpleExplainOpen() {
  const ItemIcon_New& icon = *_ListItem_SinsungItem->_ItemIcon;
  if (SimpleNamingCon* const tag = SimpleNamingCon::get())
    tag->ClickItemIcon(icon.itemInfo, icon.boundType, icon.object());
}
void UICon_Confirm_Sinsung::ClickProbablityInfo() { UIManager::ConfirmWin_SinsungProb(type_); }
