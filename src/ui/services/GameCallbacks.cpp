#include "ui/services/GameCallbacks.h"

#include "startup/definitions/MapInfo.h"
#include "ui/framework/UIManager.h"

bool GameMain::CurMapType_Checker(enum_MapType _MapType, int _UICon, int _SubUICon) {
  if (_MapType != enum_MapType::PrivateField && _MapType != enum_MapType::CastleMap) return true;
  if (_UICon == -1) return false;
  if (_UICon != int(enum_UICon::UICon_WorldMap)) return true;
  if (_SubUICon == -1) return false;
  if (_SubUICon != int(enum_UICon::UICon_Siege)) return true;
  const int tab = _MapType == enum_MapType::CastleMap ? 2 : 3;
  UIManager::UIOpen(enum_UICon::UICon_Siege, [tab](enum_UICon key) {
    if (const Ref<UICon>* siege = UIManager::dic_UICon.find(key); siege && *siege)
      (*siege)->call("TabClick", {tab, {}});
  });
  return false;
}
