#include "ui/dialogs/CostType.h"

#include "core/Items.h"
#include "core/Wallet.h"

namespace {
constexpr int markOfHonor = 18003, markOfTraining = 18004;  // items
}

int64_t held(CostType type) {
  switch (type) {
    case CostType::Coin: return GameMain::money;
    case CostType::Dia: return GameMain::rubies;
    case CostType::MarkOfHonor: return GameMain::GetItemInvenCnt(markOfHonor, false);
    case CostType::MarkOfTraining: return GameMain::GetItemInvenCnt(markOfTraining, false);
    case CostType::Mileage: return GameMain::mileage;
    case CostType::Dangun: return GameMain::dangun;
  }
  return 0;
}
std::string icon(CostType type) {
  switch (type) {
    case CostType::Coin: return "Goods_00";
    case CostType::Dia: return "Goods_02";
    case CostType::MarkOfHonor: return "ITEM18003";
    case CostType::MarkOfTraining: return "ITEM18004";
    case CostType::Mileage: return "Mileage";
    case CostType::Dangun: return "Goods_04";
  }
  return {};
}
