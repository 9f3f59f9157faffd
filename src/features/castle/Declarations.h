#pragma once
#include "net/packets/Castles.h"
#include "ui/items/AmountPanel.h"

namespace NetworkMain {
void SendCastleInfo(int castle);
void SendCastleDeclareList(int castle, int type);  // 1: the player looks at it, 0: he has left
void SendCastleDeclareUI(int castle);
void SendCastleDeclare(int castle, int coins);
}  // namespace NetworkMain
namespace NetworkProcess {
extern State<std::vector<stDeclareInfo>> _stDeclareInfo;  // the player's guild, then all by rank
}

// A guild declares war: the more of its coins it offers, the higher it stands.
class UICon_Confirm_Proclamation : public AmountPanel {
 public:
  WIDGETS(image_Icon, Text_Name, _Text_ProclamationType, _Image_ProclamationType, _Text_CurProclamationValue,
          _Text_HoldProclamationType, _Image_HoldProclamationType, _Text_HoldCurProclamationValue,
          Text_RemainProclamationCount, Button_BuyTry)
  CLICKS(Buff_Buy_Try)
  void Open(int castle, int current, int most);
  using UICon::Open;
  void Buff_Buy_Try();

 protected:
  void changed(int units) override;

 private:
  int64_t cost() const { return int64_t(steps()) * price_; }
  int castle_ = 0, price_ = 0, limit_ = 0;
};
