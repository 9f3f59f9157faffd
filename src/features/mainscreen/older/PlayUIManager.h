#pragma once
#include "engine/ui/View.h"
#include "net/Unique.h"

struct _TextData_NPCInfo_New;

// The older menu: a button for each older screen, or for today's where there is no older one.
class PlayUIManager : public View {
 public:
  static inline float InvenStartNormalizedPosition = 1;             // of the bag's list when it opens next; 1: its top
  static void SetStartNormalizedPosition(int item, bool bUpgrade);  // so that it shows this one
  static bool bCastleSystemOpen();

  static void AllUIOff();  // all windows
  static void CastleWarpOpen();
  static void AttendUIOpen();
  static void ExchangeUIOpen(const std::string& _Search);  // the market, with what bears this name
  static void Click(std::string_view opener);              // as if the player had pressed this button
  static void GetCashShopInfo(int tab);                    // opens the shop there
  static void ClickMainUIOn();                             // after an operator has filmed
  static void Logout();
  static void Zoom();  // to see far, and back

  // --- at somebody's (NpcActions.cpp)
  static bool serves(const _TextData_NPCInfo_New& npcInfo);  // his window is an older one, too
  static void FunctionNpcAction(const _TextData_NPCInfo_New& npcInfo, FieldId npcFUnique);
  static void NpcShopOpen(int npcIndex, FieldId npcFUnique);
  static void WarehouseOpen(int npcID);
  static void SkillShopOpen(int npcIndex);

 private:
  Operations openers_{this, 0, openers()};
  static std::vector<Operation> openers();
};
