// What a figure is made of before it becomes somebody.
#include "core/components/SpeechBubble.h"
#include "core/Hub.h"
#include "engine/scene/Scenes.h"
#include "ui/services/CanvasManager.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/effects/SimpleShaker.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/Pet.h"

namespace {
SceneObject& at(SceneObject& parent, const char* name, Vec3 place = {}) {
  SceneObject& object = SceneObject::create(name, &parent);
  object.setLocalPosition(place);
  return object;
}

template <class Plate>
Plate& plateOf(SceneObject& who) {
  SceneObject& canvas = SceneObject::create("HudCanvas", &who);
  canvas.onCanvas = true;
  return canvas.add<Plate>();
}

template <class T>
T& makeCharacter(const char* name, const char* layer) {
  SceneObject& object = SceneObject::create(name);
  object.layer = Layers::number(layer);
  T& who = object.add<T>();
  who._CapsuleCollider = object.add<Collider>();
  who._CapsuleCollider->center = {0, 1, 0};
  who._AudioSource = object.add<AudioSource>();
  who.bodyTr = at(object, "Body");
  who.bodyTr2 = at(*who.bodyTr, "Body2");
  who._ModelSocket = at(*who.bodyTr2, "Model").template add<ModelSocket>();
  who.topPos = at(*who.bodyTr, "Top", {0, 2, 0});
  who.centerPos = at(*who.bodyTr, "Center", {0, 1, 0});
  who.bottomPos = at(*who.bodyTr, "Bottom");
  who.attackPos = at(who._ModelSocket->object(), "Attack", {0.1f, 1.35f, 1.4f});  // ahead of him, wherever he looks
  who.shaker = object.add<SimpleShaker>();
  who.plate = plateOf<std::remove_reference_t<decltype(*who.plate)>>(object);
  SceneObject& bubble = SceneObject::create("SpeechBubble", &who.plate->object());
  who.speechBubble = bubble.add<SpeechBubble>();
  who.speechBubble->Hide();
  return who;
}
}  // namespace

PC& FieldObjectManage::makePC() {
  PC& who = makeCharacter<PC>("Vovadu_PC", "PC");
  who._HorseModelSocket = at(*who.bodyTr, "Horse").add<ModelSocket>();
  who._FlagModelSocket = at(*who.bodyTr, "Flag").add<ModelSocket>();
  return who;
}
NPC& FieldObjectManage::makeNPC() { return makeCharacter<NPC>("Vovadu_NPC", "NPC"); }

FieldItem& FieldObjectManage::makeItem() {
  SceneObject& object = SceneObject::create("Vovadu_FieldItem");
  object.layer = Layers::number("FieldItem");
  FieldItem& item = object.add<FieldItem>();
  item._CapsuleCollider = object.add<Collider>();
  item._CapsuleCollider->height = 1;
  item._bodyTr = at(object, "Body");
  item._ModelSocket = at(*item._bodyTr, "Model").add<ModelSocket>();
  item.plate = plateOf<FieldItemPlate>(object);
  return item;
}

Pet& FieldObjectManage::makePet() {
  SceneObject& object = SceneObject::create("Vovadu_Pet");
  Pet& pet = object.add<Pet>();
  pet.BodyGO = at(object, "Body");
  pet._ModelSocket = at(*pet.BodyGO, "Model").add<ModelSocket>();
  pet.centerPos = at(object, "Center", {0, 1, 0});
  return pet;
}

// The plate follows its owner's head.
HeadUp field::headUpOf(FieldId unique) {
  Clickable* const one = FieldObjectManage::find(unique);
  const auto of = [&](auto* who, SceneObject& head) {
    return HeadUp{who->plate ? &who->plate->object() : nullptr, head, one->object()};
  };
  if (auto* pc = dynamic_cast<PC*>(one)) return of(pc, *pc->topPos);
  if (auto* npc = dynamic_cast<NPC*>(one)) return of(npc, *npc->topPos);
  if (auto* item = dynamic_cast<FieldItem*>(one)) return of(item, *item->_bodyTr);
  return {};
}
