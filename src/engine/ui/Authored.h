#pragma once
#include <nlohmann/json_fwd.hpp>

#include "engine/base/Each.h"
#include "engine/scene/SceneObject.h"

// Components that content puts on its objects, in layouts and in templates of effects, with values for their fields:
//   {"name": "Sun", "components": {"Autorotate": {"rotationSpeed": [0, 0, 30]}}}
// The .cpp of each says what may be set:  AUTHORED(Autorotate, rotationSpeed, localSpace)
namespace Authored {
using Values = nlohmann::json;
using Add = void (*)(SceneObject& object, const Values& values);
struct Definition {
  Definition(const char* name, Add add);
};
void add(SceneObject& object, const Values& components);  // what nobody knows is reported

// What isn't given keeps its value.
void read(const Values& values, const char* field, bool& out);
void read(const Values& values, const char* field, int& out);
void read(const Values& values, const char* field, float& out);
void read(const Values& values, const char* field, std::string& out);
void read(const Values& values, const char* field, Vec2& out);
void read(const Values& values, const char* field, Vec3& out);
void read(const Values& values, const char* field, Color& out);  // as layouts write them
template <class E>
requires std::is_enum_v<E>
void read(const Values& values, const char* field, E& out) {
  int number = int(out);
  read(values, field, number);
  out = E(number);
}
}  // namespace Authored

#define AUTHORED_FIELD(field) Authored::read(values, #field, one.field);
#define AUTHORED(Class, ...)                                                    \
  static void put##Class(SceneObject& object, const Authored::Values& values) { \
    [[maybe_unused]] Class& one = object.need<Class>();                         \
    EACH(AUTHORED_FIELD, __VA_ARGS__)                                           \
  }                                                                             \
  static const Authored::Definition authored##Class{#Class, put##Class};
