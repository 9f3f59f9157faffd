#pragma once
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"

// Every static table is reached by its getter in this open namespace; its own header declares it. A table can be asked
// for at any time: before the content is loaded it is empty, and the same object holds the rows afterwards.
namespace TextDataHolder {
bool InstanceCheck();  // has any table been asked for yet?
}

namespace tables {
struct Entry {
  std::string_view asset;  // empty: no content fills this table
  void (*clear)();
  void (*read)(const Asset& asset);
};
// A table's place in the list; made by TABLE in its .cpp.
struct Registration {
  explicit Registration(Entry entry);
};
const std::vector<Entry>& all();
bool read(const Asset& asset);  // fills the table of this asset anew; false when no table has this name
void clearAll();
void noteUse();

// Some tables also hold what the server tells of the player: `forgetPlayer()` takes that away with the character.
template <class Table>
void followPlayer(Table& table) {
  if constexpr (requires { table.forgetPlayer(); }) onReset(Life::Character, [&table] { table.forgetPlayer(); });
}

template <class Table, class... Readers>
void readWith(Table& table, const Asset& asset, Readers... readers) {
  if constexpr (sizeof...(Readers) == 0)
    table.ReadTextData(asset);
  else
    (void((table.*readers)(asset)), ...);
}
}  // namespace tables

// TABLE("Vovadu_AutoShop", TextData_AutoShopInfo, GetTextData_AutoShopInfo) defines the getter and registers the
// table. A table whose readers have other names lists them behind: …, &TextData_QuestInfo::ReadTextData_New).
#define TABLE(Name, Class, Getter, ...)                  \
  TABLE_GETTER(Class, Getter)                            \
  static const tables::Registration registered_##Class{  \
      {Name, [] { TextDataHolder::Getter() = Class{}; }, \
       [](const Asset& asset) { tables::readWith(TextDataHolder::Getter(), asset __VA_OPT__(, ) __VA_ARGS__); }}};
// For a table that no content fills.
#define EMPTY_TABLE(Class, Getter) TABLE_GETTER(Class, Getter)
#define TABLE_GETTER(Class, Getter)  \
  Class& TextDataHolder::Getter() {  \
    static Class* const table = [] { \
      tables::noteUse();             \
      Class* made = new Class;       \
      tables::followPlayer(*made);   \
      return made;                   \
    }();                             \
    return *table;                   \
  }
