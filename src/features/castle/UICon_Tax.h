#pragma once
#include "features/castle/Sums.h"
#include "net/packets/Castles.h"
#include "ui/framework/TabPanel.h"

// Once more what is shared out: a total, or the share of each member beside it.
class UICon_Confirm_CastleDistrbution : public UICon {
 public:
  WIDGETS(Text_Title, Gold_SingleCon, Coin_SingleCon, Gold_MultiCon, Coin_MultiCon, Text_Gold_Single, Text_Coin_Single,
          Text_Gold_Multi, Text_Coin_Multi)
  CLICKS(Click_LeftBtn, Click_RightBtn)
  // Nobody to share with: a total.
  void Confirm_Castle_Distribution(const std::string& title, int64_t coins, int64_t diamonds,
                                   std::optional<int> members, std::function<void()> yes);
  void Click_LeftBtn() { Close(); }
  void Click_RightBtn();

 private:
  std::function<void()> yes_;
};

// How much of the castle's treasury goes to the master, the guild or its members.
class UICon_Confirm_CastleCost : public UICon {
 public:
  enum class CostType : int { Master = 1, Guild = 2, GuildMember = 3 };
  WIDGETS(Text_Title, rect_CastleCost, _slider_Gold, Text_CurValue_Gold, _slider_Coin, Text_CurValue_Coin, Button_Share)
  Child<Control_InputDeclareCost> control_InputDeclareCost{this, "control_InputDeclareCost"};
  Child<UICon_Confirm_CastleDistrbution> _CastleDistrbution{this, "_CastleDistrbution"};
  CLICKS(ClickPlus_Gold, ClickPlus_Coin, ClickMax_Gold, ClickMax_Coin, ClickInputCost, OnClickCastleCost)
  void onBuilt() override;
  void Open(int64_t coins, int64_t diamonds, int members, CostType type);
  using UICon::Open;
  void Close() override;
  void ClickPlus_Gold(int steps) { step(gold_, steps); }
  void ClickPlus_Coin(int steps) { step(coin_, steps); }
  void ClickMax_Gold() { all(gold_); }
  void ClickMax_Coin() { all(coin_); }
  void ClickInputCost(int iType);  // 1 coins, 2 diamonds
  void OnClickCastleCost();

 private:
  void step(SliderSum& sum, int steps);
  void all(SliderSum& sum);
  SliderSum gold_{_slider_Gold, Text_CurValue_Gold}, coin_{_slider_Coin, Text_CurValue_Coin};
  int64_t held_[2] = {};  // diamonds, coins
  int members_ = 0;
  CostType type_ = CostType::Master;
};

class TaxCon : public TabPanel {
 public:
  WIDGETS(_Text_TraningTax, _Text_TradingTax, _Text_LocalTax, _Text_BangPaBuffTax, _Text_UsableGold, _Text_UsableMoney,
          _Text_DefenceRewardGold, _Text_DefenceRewardMoney, _Button_Master, _Button_Guild, _Button_GuildMembers)
  void wait();  // for the answer
  void TaxUpdate(const SP_Castle_Tax_UI& taxes);
};

// What the castle takes of everybody, and what its owners may do with that.
class UICon_Tax : public UICon {
 public:
  Child<TaxCon> _TaxCon{this, "_TaxCon"};
  Child<UICon_Confirm_CastleCost> UICon_Confirm_Castle{this, "UICon_Confirm_Castle"};
  CLICKS(OnClickMaster, OnClickGuild, OnClickGuildMember)
  void fill() override { TaxConRequest(); }
  void OnTaxChanged() override;
  void TaxConRequest();
  void Castle_TaxUI_Update(const SP_Castle_Tax_UI& taxes);
  void OnClickMaster() { payOut(UICon_Confirm_CastleCost::CostType::Master); }
  void OnClickGuild() { payOut(UICon_Confirm_CastleCost::CostType::Guild); }
  void OnClickGuildMember() { payOut(UICon_Confirm_CastleCost::CostType::GuildMember); }

 private:
  void payOut(UICon_Confirm_CastleCost::CostType type);
  std::optional<SP_Castle_Tax_UI> taxes_;  // none: the answer hasn't come yet
};
