#pragma once
#include "engine/ui/View.h"
#include "ui/badges/BadgeManager_New.h"

// The marks as widgets of the main screen, which follow the manager from then on:
//   MenuBadges badges{this};                                           // among its widgets
//   void onBuilt() override { BadgeManager_New::showOn(badges); }
class MenuBadges : public Tracked {
 public:
  explicit MenuBadges(View* owner) : owner_(owner) {}
  void update();

 private:
  View* owner_;

 public:
#define MENU_BADGE(name) ::Widget name{owner_, #name};
  EACH(MENU_BADGE, _obj_Badge_Cash_Shop, _obj_InnerMenuIcon_Badge, _obj_Badge_Inven, _obj_Badge_Skill,
       _obj_Badge_Book_NPCDogam, _obj_Badge_Quest, _obj_Badge_Chat, _obj_Badge_Transform, _obj_Badge_Suho,
       _obj_Badge_ZodiacStone, _obj_Badge_Mapae, _obj_Badge_MunPa, _obj_Badge_Mail, _obj_Badge_Friend,
       _obj_Badge_Exchange, _obj_Badge_PVPBook, _obj_Badge_ItemDogam, _obj_Badge_Event, _obj_Badge_SeasonPass,
       _obj_Badge_CharInfo, _obj_Badge_Archieve, _obj_Badge_Request, _obj_Badge_Castle)
#undef MENU_BADGE
};
