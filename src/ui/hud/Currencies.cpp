#include "ui/hud/Currencies.h"

#include "core/Costs.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/Numbers.h"
#include "core/Switches.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/scene/Tween.h"
#include "ui/framework/Hooks.h"

HUD_PANEL(Currencies, "UI_SaveMode_GoldCon", 20)

using Type = enum_CostType;
State<enum_CostType> BaseScreenUI::leftMoneyType = starts(Type::Gold), BaseScreenUI::rightCashType = starts(Type::Coin);

namespace {
// These stand alone at the right: whatever is asked for can stand beside them.
constexpr std::array onlyRight{Type::Hwanghyeolgong, Type::Confirmed_Heughyeolgong, Type::AwakeCost, Type::RelicEnergy,
                               Type::SkillExp};
constexpr std::array anywhere{Type::Coin,       Type::Gold,         Type::Merits,      Type::Heughyeolgong,
                              Type::PetEXP,     Type::EventCoin_1,  Type::EventCoin_2, Type::EventCoin_3,
                              Type::BangpaCoin, Type::Junbul_Merits};
void showMoney(Type type, Widget& icon, Widget& amount) {
  icon.sprite(UIManager::GetSprite_Goods(type).name);
  icon.object().setSize(Vec2{1, 1} * (type == Type::SkillExp ? 50.0f : 38.0f));
  amount = grouped(UIManager::GetValueOfPriceType(type));
}

constexpr std::array listed{
    Type::Gold,          Type::Coin,          Type::Silver,         Type::Mileage,
    Type::Merits,        Type::Heughyeolgong, Type::Hwanghyeolgong, Type::Confirmed_Heughyeolgong,
    Type::Junbul_Merits, Type::BangpaCoin,    Type::AwakeCost,      Type::PetEXP,
    Type::EventCoin_1,   Type::EventCoin_2,   Type::EventCoin_3};

// Money of features that the operator has switched off, and coins of events that he doesn't hold.
bool switchedOff(Type type) {
  if (type >= Type::EventCoin_1 && type <= Type::EventCoin_3)
    return !TextDataHolder::GetTextData_ItemInfo().find(UIManager::GetPriceTypeItemindex(type));
  return (type == Type::PetEXP && TextDataHolder::GetTextData_Define().text("SuhoFuntion") != "0") ||
         (type == Type::Confirmed_Heughyeolgong && !GameMain::SynthesisDefine_Check(RewardType::Gyeongmaek));
}
}  // namespace

void hud::MoneyAdd(int64_t gain) {
  if (auto* bar = BaseScreenUI::panel<Currencies>()) bar->MoneyAdd(gain);
}

void BaseScreenUI::SetShowCoin(Type right, Type left) {
  rightCashType = right, leftMoneyType = left;
  tellHud(&HudPanel::OnPurseChanged);
}
void BaseScreenUI::SetSpecialCoin(int item) {
  if (auto* bar = panel<Currencies>()) bar->SetSpecialCoin(item);
}

void Currencies::OnPurseChanged() {
  const Type asked = BaseScreenUI::rightCashType, beside = BaseScreenUI::leftMoneyType;
  const Type right = holds(anywhere, asked) || holds(onlyRight, asked) ? asked : Type::Coin;
  showMoney(right, Image_RightCoin, Text_RightCoin);
  showMoney(holds(anywhere, beside) || holds(onlyRight, right) ? beside : Type::Gold, Image_LeftCoin, Text_LeftCoin);
  if (ListCon.shown()) fillList();
}

void Currencies::fillList() {
  for (size_t i = 0; i < listed.size(); ++i) {
    Money[i].shown(!switchedOff(listed[i]));
    Image_Money[i].sprite(UIManager::GetSprite_Goods(listed[i]).name);
    Text_MoneyName[i] = UIManager::GetName_Goods(listed[i]);
    Text_Money[i] = grouped(UIManager::GetValueOfPriceType(listed[i]));
  }
}
void Currencies::ShowobjETCGoldCon(bool bIsOn) {
  ListCon.shown(bIsOn);
  Icon_Down.object().localRotation = Quat::euler({0, 0, bIsOn ? 180.0f : 0.0f});
  if (bIsOn) OnPurseChanged();
}

// Gains that come together are one.
void Currencies::MoneyAdd(int64_t gain) {
  if (BaseScreenUI::rightCashType != Type::Coin) return;
  const bool more = Text_MoneyPlus_Anim.shown() && Clock::frame() <= gainFrame_ + 2;
  gain_ = more ? gain_ + gain : gain;
  Text_MoneyPlus_Anim = std::to_string(gain_);
  if (more) return;
  gainFrame_ = Clock::frame();
  SceneObject& label = Text_MoneyPlus_Anim.object();
  Tween::stopAll(label);
  label.show();
  tween(label, 1, 0, 0.6, [this](float alpha) { Text_MoneyPlus_Anim.alpha(alpha); }).delay(1).then([&label] {
    label.hide();
  });
}

void Currencies::SetSpecialCoin(int item) {
  if (item == 0) return;
  _SpecialCoinCon.show();
  Image_SpecialCoin.sprite(fmt::format("ITEM{:05}", item));
  Text_SpecialCoin = grouped(GameMain::GetItemInvenCnt(item, false));
}

void Currencies::moveTo(SceneObject& parent, float size) {
  object().setParent(&parent, false);
  object().placement.position = {};
  object().localScale = {size, size, 1};
  ShowobjETCGoldCon(false);
  Text_MoneyPlus_Anim.hide();
  _SpecialCoinCon.hide();
}
