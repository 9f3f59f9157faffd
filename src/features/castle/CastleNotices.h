#pragma once
#include "engine/base/NamedEnum.h"
#include "ui/framework/PopUp.h"

NAMED_ENUM(CastleMsg_EffType, int, Win = 0, Lose = 1, Draw = 2, None = 3)
NAMED_ENUM(CastleMsg_ImgType, int, Backho = 1, Hwangryong = 2, Jujag = 3, Hyunmu = 4, Signboard = 5,
           CastleGaate_Eest = 6, CastleGate_South = 7, None = 8)

// News of a siege in the middle of the screen. They come and go by themselves: they close nothing, and the back key
// goes past them. UIManager::Confirm_CastleMsg and its neighbours show them.
class Banner : public PopUp {
 public:
  void Open() override;
};

class CastleBanner : public Banner {
 public:
  WIDGETS(RectTransform, alarmObj, Image_Icon, text, Text_TMP)
  // `bError`: shown each time, and green; the others not again within 3 seconds.
  void Set(const std::string& strMsg, bool bError, CastleMsg_EffType _Type, CastleMsg_ImgType _MsgType);
  void onBuilt() override { usual_ = RectTransform.object().placement.position.y; }
  void onFrame() override;  // it makes room for a question and stays there, as toasts do

 protected:
  virtual bool wanted() const { return true; }
  virtual void showText(const std::string& strMsg, bool bError, CastleMsg_EffType _Type) = 0;

 private:
  std::map<std::string, double> dic_SimpleAlarm;  // until when it isn't repeated, in real time
  float usual_ = 0;                               // where its layout places it
  bool madeRoom_ = false;
};

class UICon_Confirm_CastleMsg : public CastleBanner {
 protected:
  bool wanted() const override;
  void showText(const std::string& strMsg, bool bError, CastleMsg_EffType _Type) override;
};
class UICon_Confirm_BossAppearMsg : public CastleBanner {
 public:
  Widgets EffCon{this, "EffCon", 3};

 protected:
  void showText(const std::string& strMsg, bool bError, CastleMsg_EffType _Type) override;
};

// How it ended: 0 the castle held, 1 it was taken, 2 nobody won.
class UICon_Confirm_CastleEnd : public Banner {
 public:
  WIDGETS(Text_CastleEndMsg, WinEffect, LoseEffect, DrawEffect)
  void Set(int iType, const std::string& strMsg);
};

namespace castle {
bool switchedOff();  // by the operator
bool onCastleMap();  // the player
}  // namespace castle
