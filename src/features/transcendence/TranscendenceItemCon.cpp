#include "features/transcendence/TranscendenceItemCon.h"

#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "engine/base/Lists.h"
#include "ui/Helpers.h"
#include "ui/items/ItemTexts.h"
#include "ui/items/UICon_MiniInven.h"
#include "world/sound/SoundService.h"

namespace {
void name(const ItemIcon_New& icon, Widget& label) {
  if (icon.itemInfo)
    ui::nameItem(icon, label);
  else
    label = "";
}
// What fits a place and isn't in one yet.
std::vector<uint64_t> candidates(const transcendence::Recipe& recipe, bool main, std::span<const uint64_t> placed) {
  std::vector<uint64_t> all =
      UICon_MiniInven::transcending(recipe.iMainItemIndex, main ? 0 : recipe.SubItemValue, main);
  std::erase_if(all, [&](uint64_t one) { return holds(placed, one); });
  return all;
}
}  // namespace

void TranscendenceMaterialCon::SetMaterialInfo(int item, int count) {
  _TranscendenceMaterialIcon->SetItemIcon(item, false, 0);
  name(*_TranscendenceMaterialIcon, _TranscendenceMaterialName);
  const int held = GameMain::GetInvenItemCount(item);
  _TranscendenceMaterialCount = grouped(held) + "/" + grouped(count);
  UIManager::SetTextColor(held >= count ? enum_TextColor::White : enum_TextColor::Red, _TranscendenceMaterialCount);
}

void TranscendenceMaterialItemCon::SetItem(const ItemLiveData_New& item) {
  _TranscendenceMaterialIcon->SetItemIcon(item);
  count(true);
}
void TranscendenceMaterialItemCon::SetItem(int wanted, int reinforcement) {
  _TranscendenceMaterialIcon->SetItemIcon(wanted, false, reinforcement);
  count(false);
}
void TranscendenceMaterialItemCon::count(bool filled) {
  name(*_TranscendenceMaterialIcon, _TranscendenceMaterialName);
  _TranscendenceMaterialIcon->SetBlur(!filled);
  _TranscendenceMaterialCount = filled ? "1/1" : "0/1";
  UIManager::SetTextColor(filled ? enum_TextColor::White : enum_TextColor::Red, _TranscendenceMaterialCount);
}
void TranscendenceMaterialItemCon::SelectItem() { above<TranscendenceItemCon>(*this).ClickItemSelect(*this); }

void TranscendenceItemCon::SetTranscendenceItem(int recipe) {
  UIManager::closeAsides();  // of the last one
  recipe_ = recipe;
  placed_ = {};
  draw();
}

void TranscendenceItemCon::refresh() {
  if (work_ == Work::None) draw();  // what is on its way stays in sight
}
void TranscendenceItemCon::draw() {
  const transcendence::Recipe* recipe = transcendence::recipe(recipe_);
  object().setActive(recipe != nullptr);
  if (!recipe) return;
  for (size_t place = 0; place < placed_.size(); ++place) {
    TranscendenceMaterialItemCon& its = _TranscendenceMaterialItemCon[place];
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(placed_[place]);
    if (!item || item->itemLock == ItemLock::Lock || GameMain::IsEquiped(item->unique, true)) placed_[place] = 0;
    if (placed_[place])
      its.SetItem(*item);
    else
      its.SetItem(recipe->iMainItemIndex, place == 0 ? 0 : recipe->SubItemValue);
  }
  for (size_t place = 0; place < placed_.size(); ++place)
    usable(_TranscendenceMaterialItemCon[place]._ButtonImage, !candidates(*recipe, place == 0, placed_).empty());

  const ItemLiveData_New* rises = GameMain::inventoryItems_New.find(placed_[0]);
  _TranscendenceItemIcon->SetItemIcon(recipe->iSuccessIndex, false, 0);
  name(*_TranscendenceItemIcon, _TranscendenceItemName);  // without the level that only the picture shows
  if (rises) _TranscendenceItemIcon->SetItemIcon(recipe->iSuccessIndex, false, rises->reinforcement);
  _TranscendenceMaterialCon->SetMaterialInfo(recipe->MaterialIndex, recipe->MaterialCount);
  _SuccessRateText = fmt::format("성공확률 : {}%", withDecimals(recipe->iSuccessPercent / 10'000.0, 2));
  showPrice(_CostText, recipe->iMoney, GameMain::money);
  usable(_TranscendenceButton, ready());
}
bool TranscendenceItemCon::ready() const {
  const transcendence::Recipe* recipe = transcendence::recipe(recipe_);
  return recipe && GameMain::GetInvenItemCount(recipe->MaterialIndex) >= recipe->MaterialCount &&
         GameMain::money >= recipe->iMoney && std::all_of(placed_.begin(), placed_.end(), [](uint64_t unique) {
           return GameMain::inventoryItems_New.contains(unique);
         });
}

void TranscendenceItemCon::ClickItemSelect(const TranscendenceMaterialItemCon& its) {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // the list would cover half of it
  const transcendence::Recipe* recipe = transcendence::recipe(recipe_);
  size_t place = 0;
  while (&_TranscendenceMaterialItemCon[place] != &its) ++place;
  std::vector<uint64_t> placed(placed_.begin(), placed_.end());
  withScreen<UICon_MiniInven>([=, self = Ref(this)](UICon_MiniInven& picker) {
    picker.Open_For_TranscendenceItemCon(recipe->iMainItemIndex, place == 0 ? 0 : recipe->SubItemValue, place == 0,
                                         placed, [=](const ItemLiveData_New& item) {
                                           if (!self || !self->activeInScene() || self->recipe_ != recipe->iIndex)
                                             return;
                                           self->placed_[place] = item.unique;
                                           self->draw();
                                         });
  });
}

void TranscendenceItemCon::ClickTranscendenceButton() {
  if (!ready() || work_ != Work::None) return;
  work_ = Work::Runs;
  for (Widget* one : {&_MakeDelayLock, &_MakeDelayCon, &_MakeCancelButton, &_MakeReadyEff}) one->show();
  GameMain::SoundEffect("Sound_UI_Repair", false, true);
  working_ = start(work());
}
Routine TranscendenceItemCon::work() {
  constexpr double all = 3, gathersAt = 1.8;
  constexpr float length = 500;
  bar_ = tween(object(), 0, length, all, [this](float x) {
    _MakeProgressGlow.object().placement.position.x = _MakeProgressMask.object().placement.position.x = x;
  });
  co_await seconds(gathersAt);
  _MakeReadyEnergyEff.show();
  co_await seconds(all - gathersAt);
  if (ready()) {
    _MakeCancelButton.hide();  // it can't be taken back any more
    NetworkProcess::SendTranscendenceItem(recipe_, placed_[0], placed_[1], placed_[2]);
    auto over = [] { return !PlayerControl::IsUILocked(); };
    co_await until(over);
  }
  if (work_ == Work::Runs) rest();  // no answer came
}
void TranscendenceItemCon::ClickTranscendenceCancel() {
  working_.stop();
  bar_.stop();
  rest();
}
void TranscendenceItemCon::rest() {
  work_ = Work::None;
  for (Widget* one :
       {&_MakeDelayLock, &_MakeDelayCon, &_MakeReadyEff, &_MakeReadyEnergyEff, &_MakeSuccessEff, &_MakeFailEff})
    one->hide();
}

void TranscendenceItemCon::TranscendenceResultProcess(int result) {
  constexpr int lost = -1;
  if (work_ == Work::None) return;  // the player has left meanwhile
  work_ = Work::Answered;
  _MakeReadyEff.hide();
  _MakeReadyEnergyEff.hide();
  _MakeSuccessEff.shown(result == 0);
  _MakeFailEff.shown(result == lost);
  if (result == 0 || result == lost)
    GameMain::SoundEffect(result == 0 ? "Sound_UI_Success" : "Sound_UI_Fail", false, true);
}
void TranscendenceItemCon::conclude(bool made) {
  if (work_ == Work::Runs) return;  // the next one
  rest();
  placed_ = {made ? 0 : placed_[0], 0, 0};
  draw();
}
