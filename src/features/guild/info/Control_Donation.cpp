#include "features/guild/info/Control_Donation.h"

#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr int large = 3;  // its price is fixed; a table may tell what it brings
const _SMunpaDonation* optionOf(int type) {
  static const _SMunpaDonation largeOne{._costType = enum_CostType::Gold, ._i32Cost = 900, ._i32Type = large};
  const _SMunpaDonation* row = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.find(type);
  const bool told = row && row->_costType == largeOne._costType && row->_i32Cost == largeOne._i32Cost;
  return type == large && !told ? &largeOne : row;
}
int left() { return GameMain::MyMunpa.iRemainDonateCnt; }
bool isOfCoins(const _SMunpaDonation& option) { return option._costType == enum_CostType::Coin; }
std::string counted(const char* key, int count) { return tr(key, {{"#", std::to_string(count)}}); }

struct Words {
  const char *cost, *held, *question;
};
void askToGive(const Component& owner, const _SMunpaDonation& option, int count, Words words,
               std::function<void()> give) {
  UIManager::ConfirmWin_Cost(tr(words.cost), int64_t(count) * option._i32Cost, tr(words.held),
                             UIManager::GetValueOfPriceType(option._costType), Asker(owner).hears([give](bool yes) {
                               if (yes) give();
                             }),
                             tr(words.question), option._costType, enum_CostType::Coin);
}
}  // namespace

void Control_Donation::fill() {
  constexpr int donation = 5;  // a badge
  BadgeManager_New::Update_Munpa(donation, false);
  Control_Donation_Multy->object().hide();
  if (!optionOf(1) || !optionOf(2)) return Close();
  refresh();
}
void Control_Donation::refresh() {
  Text_RemainDonationCount = counted("UI.MUNPA.DONATION.COUNT", left());
  for (Widget& icon : _Image_DonateTypeValue1) icon.sprite(UIManager::GetSprite_Goods(optionOf(1)->_costType).name);
  for (Widget& icon : _Image_DonateTypeValue2) icon.sprite(UIManager::GetSprite_Goods(optionOf(2)->_costType).name);
  Widgets* const texts[] = {&Text_DonateTypeValue1, &Text_DonateTypeValue2, &Text_DonateTypeValue3};
  for (int type = 1; type <= large; ++type) {
    const _SMunpaDonation& option = *optionOf(type);
    Widgets& its = *texts[type - 1];
    const int values[] = {option._i32Exp, option._i32GetItemCount, option._i32GetDonationValue};
    for (size_t i = 0; i < std::size(values); ++i)
      its[i] = type == large && !values[i] ? "-" : std::to_string(values[i]);
    its[3] = option._i32Cost;
    usable(Button_Donate[size_t(type - 1)], left() > 0);
  }
}
void Control_Donation::Donate(int type) {
  if (left() < 1) return toast(tr("UI.Bangpa.ERROR.MSG12"));
  const _SMunpaDonation* option = optionOf(type);
  if (!option) return;
  if (type != large && TextDataHolder::GetTextData_Define()._bActiveMultyDonation)
    return Control_Donation_Multy->Open(type);
  constexpr Words coins{"UI.Bangpa.Coin.Donation", "SYSTEM.CURRENT.Coin", "UI.Bangpa.Alarm.MSG6"},
      gold{"UI.Bangpa.Gold.Donation", "UI.BASIC.CURGOLD", "UI.Bangpa.Alarm.MSG6"},
      muchGold{"금화 기부 금액", "보유 금화", "문파에 기부 하시겠습니까?"};
  askToGive(*this, *option, 1, type == large ? muchGold : isOfCoins(*option) ? coins : gold,
            [type] { NetworkMain::MunpaProcess(0, GuildAct::Donate, type); });
}

void Control_Donation_Multy::Open(int type) {
  const _SMunpaDonation* option = optionOf(type);
  if (!option) return;
  option_ = *option;
  const int64_t held = UIManager::GetValueOfPriceType(option_._costType);
  const int64_t most = std::min<int64_t>(left(), option_._i32Cost > 0 ? held / option_._i32Cost : 0);
  Log::log("문파 기부 최대 개수 : {}", most);
  if (most < 1) return toast(tr("UI.CANT.BANGPA.DONATION"));
  UICon::Open();
  const std::string name = UIManager::GetName_Goods(option_._costType),
                    picture = UIManager::GetSprite_Goods(option_._costType).name;
  Text_Name = _Text_DonationType = name + tr("SYSTEM.DONATION");
  _Text_HoldDonationType = tr("SYSTEM.BASIC.GET") + name;
  _Text_HoldCurDonationValue = grouped(held);
  for (Widget* icon : {&image_Icon, &_Image_DonationType, &_Image_HoldDonationType}) icon->sprite(picture);
  askUpTo(most);
}
void Control_Donation_Multy::changed(int steps) {
  Text_CurValue = steps;
  _Text_CurDonationValue = grouped(int64_t(steps) * option_._i32Cost);
  Text_RemainDonationCount = counted("UI.Bangpa.Limit.Donation", std::max(0, left() - steps));
}
void Control_Donation_Multy::Buff_Buy_Try() {
  constexpr Words coins{"SYSTEM.COIN.DONATION", "UI.BASIC.CURCOIN", "UI.BANGPA.COIN.DONATION.CONFIRM"},
      gold{"SYSTEM.GOLD.DONATION", "UI.BASIC.CURGOLD", "UI.BANGPA.GOLD.DONATION.CONFIRM"};
  askToGive(*this, option_, steps(), isOfCoins(option_) ? coins : gold,
            [this, type = option_._i32Type, count = steps()] {
              NetworkMain::MunpaProcess(0, GuildAct::DonateSeveral, type, count);
              Close();
            });
}
