#include "ui/services/SceneParts.h"

#include "engine/world/TileMap.h"
#include "startup/EndpointUrls.h"
#include "ui/framework/Hooks.h"

void EventWindowManager::OpenEventWebView() {
  for (size_t number = DEFINE_URL::dic_EventUrl.size(); number-- > 0;) {
    const std::string* page = DEFINE_URL::dic_EventUrl.find("Event_" + std::to_string(number));
    if (!page) continue;
    web::OpenEventWebView(*page);
    Log::log("Event_{} Window Open", number);
  }
}

void HideTilemapColliderOnPlay::onStarted() {
  if (const Ref<TileMap> tiles = get<TileMap>()) tiles->setEnabled(false);
}

void PointObject::Show(Vec2 place, int iIndex, float fScale, bool bShowUI) {
  Index = iIndex;
  object().placement.position = place;
  object().localScale = {fScale, fScale, 1};
  object().control->text = bShowUI ? std::to_string(iIndex) : "";
  show();
}
void PointObject::Hide() {
  Index = -1;
  hide();
}

void PointPool::Pool(Vec2 place, int iIndex, float fScale, bool bShowUI) {
  PointObject* free = nullptr;
  for (const Ref<PointObject>& point : list_PointPool) {
    if (!point) continue;
    if (point->Index == iIndex) return Log::log("같은 인덱스를 생성하려고 해서 리턴처리");
    if (point->Index < 0 && !free) free = point.get();
  }
  (free ? *free : CreatePointObject()).Show(place, iIndex, fScale, bShowUI);
}
PointObject& PointPool::CreatePointObject() {
  SceneObject& object = SceneObject::create("Point_" + std::to_string(list_PointPool.size() + 1), &this->object());
  object.setSize({40, 40});
  Control& picture = object.add<Control>();
  picture.spriteName = sprite;
  if (sprite.empty()) picture.look = "button";
  picture.style.align = Align::Center;
  return *list_PointPool.emplace_back(object.add<PointObject>());
}
void PointPool::ClearPool() {
  for (const Ref<PointObject>& point : list_PointPool)
    if (point) point->Hide();
}
size_t PointPool::used() const {
  return size_t(std::count_if(list_PointPool.begin(), list_PointPool.end(),
                              [](const Ref<PointObject>& point) { return point && point->Index >= 0; }));
}
