#include "ui/items/UICon_Confirm_ItemQtx.h"

#include "core/Capacity.h"
#include "core/Costs.h"
#include "core/Items.h"
#include "core/Numbers.h"
#include "data/items/TextData_ItemDisassembleInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemTexts.h"
#include "ui/items/Load.h"

WINDOW(UICon_Confirm_ItemQtx, UICon_Confirm_ItemQtx, Small, UIHigh, 0)

namespace {
using Bag = OrderedMap<uint64_t, ItemLiveData_New>;
int countIn(const Bag& bag, uint64_t unique) {
  const ItemLiveData_New* item = bag.find(unique);
  return item ? item->qtx : -1;
}
int weightIn(const Bag& bag, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique, bag);
  return item ? item.row->iItem_Weight : 0;
}
}  // namespace

HowMany HowMany::ofBag(uint64_t unique, std::function<void(int count)> chosen, int otherWeight) {
  const int weight = weightIn(GameMain::inventoryItems_New, unique);
  return {.most = [unique] { return countIn(GameMain::inventoryItems_New, unique); },
          .chosen = std::move(chosen),
          .load = [=](int count) { return GameMain::GetInvenWeight(-otherWeight - weight * count); }};
}
HowMany HowMany::ofStorage(uint64_t unique, std::function<void(int count)> chosen, int otherWeight) {
  const int weight = weightIn(GameMain::warehouseItems_New, unique);
  const auto fits = [=](bool unburdened) {
    const int held = countIn(GameMain::warehouseItems_New, unique);
    return std::min(held, std::max(GameMain::GetMaxNum_BaseOnWeight(float(weight), otherWeight, unburdened), 0));
  };
  return {.most = [fits] { return fits(false); },
          .chosen = std::move(chosen),
          .load = [=](int count) { return GameMain::GetInvenWeight(otherWeight + weight * count); },
          .wise = [fits] { return fits(true); }};
}
HowMany HowMany::ofShop(int product, std::function<void(int count)> chosen, const shop::Listed& others) {
  const auto* row = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(product);
  const auto* item = row ? items().find(row->iNPCShop_ItemIndex) : nullptr;
  if (!item) return {.most = [] { return -1; }, .chosen = std::move(chosen)};
  return {.most = [=] { return shop::mostToBuy(product, others); },
          .chosen = std::move(chosen),
          .load = [=, weight = item->iItem_Weight](
                      int count) { return GameMain::GetInvenWeight(others.weight + weight * count); },
          .wise = [=] { return shop::mostToBuy(product, others, true); },
          .price = [each = shop::unitPrice(*row)](int count) { return each * count; },
          .money = shop::priceSprite(*row)};
}

void askHowManyToBuy(const Component& owner, int product, const HowManyTexts& texts,
                     std::function<void(int count)> chosen, const shop::Listed& others) {
  const auto* row = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(product);
  if (!row) return;
  ItemLiveData_New item;
  item.index = row->iNPCShop_ItemIndex;
  item.boundType = row->bNPCShop_ItemBoundType;
  askHowMany(owner, item, texts, HowMany::ofShop(product, std::move(chosen), others));
}

void askHowMany(const Component& owner, const ItemLiveData_New& item, const HowManyTexts& texts, HowMany what) {
  const Asker asker(owner);
  what.chosen = asker.hears(std::move(what.chosen));
  withScreen<UICon_Confirm_ItemQtx>([=](UICon_Confirm_ItemQtx& window) {
    if (asker.waits()) window.Open(item, texts, what);
  });
}

void UICon_Confirm_ItemQtx::onBuilt() {
  slider.onChange([this](float value) { set(value >= slider.control().maximum ? most_ : int(value)); });
}

void UICon_Confirm_ItemQtx::Open(const ItemLiveData_New& item, const HowManyTexts& texts, HowMany what) {
  const auto* row = items().find(item.index);
  most_ = what.most();
  if (!row || most_ < 0) return Close();
  UICon::Open();
  what_ = std::move(what);
  least_ = std::min(texts.least, most_);
  Text_Title = texts.title;
  Text_Button = texts.button.empty() ? texts.title : texts.button;
  ItemIcon_New->SetItemIcon(item);
  ui::nameItem(*ItemIcon_New, Text_ItemName, &Text_ItemGrade);
  const auto* scrap =
      row->iItem_DetailType == int(ItemDetailType::Skill_Book)
          ? TextDataHolder::GetTextData_ItemDisassembleInfo().dic_DogamDisAssembleInfo.find(row->iItem_ItemRank)
          : nullptr;
  experience_ = scrap ? scrap->_i32AquireVal : 0;
  Text_SkillBookExp.shown(scrap);
  image_Money.sprite((what_.money.name.empty() ? UIManager::GetSprite_Goods(enum_CostType::Coin) : what_.money).name);
  image_Money.shown(bool(what_.price));
  Text_Money.shown(bool(what_.price));
  slider.range(float(least_), float(most_), true);
  set(texts.start);
}

void UICon_Confirm_ItemQtx::set(int64_t count) {
  count_ = int(std::clamp<int64_t>(count, least_, most_));
  slider.setQuietly(float(count_));
  Text_CurValue = std::to_string(count_);
  if (what_.price) Text_Money = std::to_string(what_.price(count_));
  if (what_.load) showLoad(Text_Weight, image_Weight, what_.load(count_));
  Text_SkillBookExp = "획득 수련 경험치: " + grouped(int64_t(experience_) * count_);
}
void UICon_Confirm_ItemQtx::ClickMax() {
  const int wise = what_.wise ? what_.wise() : what_.most();
  if (wise < 0) return Close();
  set(count_ < wise ? wise : most_);
}
void UICon_Confirm_ItemQtx::ClickConfirm() {
  const auto chosen = what_.chosen;
  const int count = std::min(count_, what_.most());  // some may have gone meanwhile
  Close();
  if (count >= least_) chosen(count);
}
