#pragma once
#include "core/Castles.h"
#include "data/CostType.h"
#include "ui/items/AmountPanel.h"

namespace NetworkMain {
void SendMunpaSettingCastleTariff(int castle, int type, int percent);  // 0: diamonds, 1: coins
void SendMunpaCastleTariffDistribution(int castle, int rule);
}  // namespace NetworkMain

// What a castle's owners take of the trade in diamonds and in coins.
class UICon_Confirm_Tariff : public AmountPanel {
 public:
  WIDGETS(_Text_Title, _Image_TariffType, _Text_TariffValue, Button_BuyTry)
  Widgets _Text_Type{this, "_Text_Type", 2};
  CLICKS(ChangeType, Buff_Buy_Try)
  void Open(int castle);
  using UICon::Open;
  void ChangeType(int costType);
  void Buff_Buy_Try();

 protected:
  void changed(int percent) override;

 private:
  int castle_ = 0;
  enum_CostType type_ = enum_CostType::Gold;
};

// Who gets what was taken: the master alone, or each member the same.
class UICon_Confirm_Distribution : public UICon {
 public:
  WIDGETS(_Text_Title, _Text_Content, _Text_Warnning, _Text_MasterOnly, _Text_Equality)
  Widgets Obj_checkMark{this, "Obj_checkMark", 2};
  CLICKS(ClickCheckBox, ClickConfirm)
  void Open(int castle);
  using UICon::Open;
  void ClickCheckBox(int rule);
  void ClickConfirm();

 private:
  void mark();
  int castle_ = 0;
  std::optional<int> rule_;
};
