#include "ui/services/SceneParts.h"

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

void PointPool::Pool(Vec2 place, int iIndex, float fScale, bool bShowUI) {
  if (dic_PointPool.count(iIndex)) return Log::log("같은 인덱스를 생성하려고 해서 리턴처리");
  Ref<Control> point;
  for (const Ref<Control>& one : list_PointPool)
    if (one && !one->activeSelf()) point = one;
  if (!point) {
    SceneObject& object = SceneObject::create("Point_" + std::to_string(list_PointPool.size() + 1), &this->object());
    object.setSize({40, 40});
    point = object.add<Control>();
    point->spriteName = sprite;
    point->style.align = Align::Center;
    list_PointPool.push_back(point);
  }
  point->object().placement.position = place;
  point->object().localScale = {fScale, fScale, 1};
  point->text = bShowUI ? std::to_string(iIndex) : "";
  point->show();
  dic_PointPool[iIndex] = point;
}
void PointPool::ClearPool() {
  dic_PointPool.clear();
  for (const Ref<Control>& point : list_PointPool)
    if (point) point->hide();
}
