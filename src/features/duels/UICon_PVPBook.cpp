#include "features/duels/UICon_PVPBook.h"

#include "ui/badges/SocialBadges.h"

SCREEN(UICon_PVPBook, UICon_PVPBook, Full, UIMiddle, 0)

void UICon_PVPBook::onBuilt() {
  constexpr int guide = 16;
  Button_Guides.onClick([this] { OpenGuide("guides", guide); });
}
void UICon_PVPBook::fill() {
  _pVPBookCon_Record->_Message->hide();
  ClickMainTab(0);
}
void UICon_PVPBook::ClickMainTab(int tab) {
  enum { Records, Villains };
  if (!tabs.pick(tab)) return toast(tr("SYSTEM.ERROR.Wait.2"));
  _pVPBookCon_Record->object().setActive(tab == Records);
  _pVPBookCon_Villain->object().setActive(tab == Villains);
  _pVPBookCon_MadChase->hide();
  if (tab == Villains) return _pVPBookCon_Villain->Open();
  if (due(nextRecords_, 30)) _pVPBookCon_Record->Open();
}
void UICon_PVPBook::ClickMadChase() {
  _pVPBookCon_Villain->hide();
  _pVPBookCon_MadChase->Open();
}
void UICon_PVPBook::Close() {
  BadgeManager_New::Clear_PVPBook();
  UICon::Close();
}
