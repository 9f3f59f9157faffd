#include "core/PlayData.h"
#include "features/duels/Duels.h"
#include "features/worldmap/UICon_WorldMap.h"
#include "startup/definitions/MapManage.h"
#include "world/objects/FieldObjectManage.h"

void ChaosPoint::SetPos(const stHaksalPlayerInfo& killer, Cell tile, const MapPicture& picture) {
  unique_ = killer._ui32Unique;
  _Text_Name = std::string(killer._wcName);
  picture.pin(object(), tile);
  show();
  object().setLastSibling();
}
void ChaosPoint::ClickChaosPoiont() { duels::chase(*this, unique_); }

void UICon_WorldMap::forgetKillers() {
  i32ChaosArr = 0;
  for (const Ref<ChaosPoint>& one : killers_) one->hide();
}
void UICon_WorldMap::SetChaosPos(const SP_MAP_HAKSALLIST& page) {
  if (!LocalMapContainer.shown() || !picture_) return;
  if (page._32Page <= 1) forgetKillers();  // the list begins anew
  for (const stHaksalPlayerInfo& one : page._stHaksalPlayerInfo) {
    const Cell tile{int(one._ui32Position >> 16), int(one._ui32Position & 0xFFFF)};
    if (one._ui32Position == 0 || one._ui32Unique == PlayData::_CharUnique || !picture_.shows(tile)) continue;
    if (i32ChaosArr == killers_.size())
      killers_.push_back(SceneObject::create("ChaosPoint", &LocalContainer.object()).add<ChaosPoint>());
    killers_[i32ChaosArr++]->SetPos(one, tile, picture_);
  }
}
