#pragma once
#include "features/draws/screen/GachaPerformance.h"
#include "features/draws/screen/GachaResultCon.h"
#include "ui/dialogs/FeatureWindows.h"

// What came out of a draw, a synthesis or a redraw, over everything. Rewards that come meanwhile wait until it closes.
class UICon_Gacha : public UICon {
 public:
  WIDGETS(_Image_Vinetic)
  Child<GachaPerformance> _CurrentPerformance{this, "_CurrentPerformance"};
  Child<GachaResultCon> _ResultCon{this, "_ResultCon"};
  CLICKS(ClickReGacha, ReOpen_Shop, ClickAutoGachaCancle)

  using UICon::Open;
  void Open(Delegate_GachaReceive Receive, GachaType Type, SummonType type_2, FakeType, GoodsType_Shop,
            std::vector<int> iIndex, int Goobs, int iCashindex, int iBroadCast, int reversal, int itemCount);
  void ClickReGacha();          // the same synthesis with other pieces, or the same product once more
  void ReOpen_Shop();           // one more box
  void ClickAutoGachaCancle();  // ends a series
  void Close() override;

 private:
  void SetResult();
  const CardKind* kind_ = nullptr;
  SummonType _SummonType{};
  std::vector<int> _ResultArray;
  Delegate_GachaReceive _GachaReceive;
};
