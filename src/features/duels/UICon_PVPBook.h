#pragma once
#include "features/duels/PVPBookCon_MadChase.h"
#include "features/duels/PVPBookCon_Record.h"
#include "features/duels/PVPBookCon_Villain.h"
#include "ui/Helpers.h"

// Whom the player has fought, and who is wanted.
class UICon_PVPBook : public UICon {
 public:
  Widgets Text_MainTab{this, "Text_MainTab", 2}, Img_selected{this, "Img_selected", 2};
  Child<PVPBookCon_Record> _pVPBookCon_Record{this, "_pVPBookCon_Record"};
  Child<PVPBookCon_Villain> _pVPBookCon_Villain{this, "_pVPBookCon_Villain"};
  Child<PVPBookCon_MadChase> _pVPBookCon_MadChase{this, "_pVPBookCon_MadChase"};
  CLICKS_EACH(2, ClickMainTab)
  CLICKS(ClickMadChase)

  void onBuilt() override;
  void fill() override;
  void ClickMainTab(int tab);
  void ClickMadChase();  // in place of those who are wanted
  void Close() override;

 private:
  Tabs tabs{Text_MainTab, Img_selected};
  double nextRecords_ = 0;
};
