#pragma once
#include "core/ItemLiveData.h"

struct InnerMapInfo;

// What a chat line carries beside its words: a tap on it does something. A link lives as long as its line.
struct Chat_Hrf_Data {
  virtual ~Chat_Hrf_Data() = default;
  virtual std::string GetScreenString() const = 0;
  virtual std::string color() const;
  virtual void ClickLink() const = 0;
  virtual bool Send(const std::string& line, int channel) const { return false; }  // false: it can't travel
  std::string MakeHrf(std::string_view target) const;                              // as a label shows it
};

struct Chat_Hrf_Data_item : Chat_Hrf_Data {
  ItemLiveData_New item;
  explicit Chat_Hrf_Data_item(ItemLiveData_New shown) : item(std::move(shown)) {}
  std::string GetScreenString() const override;
  std::string color() const override;
  void ClickLink() const override;
  bool Send(const std::string& line, int channel) const override;
};

// A place of the world map. The messages have no room for it.
struct Chat_Hrf_Data_MapWarp : Chat_Hrf_Data {
  int _i32WarpIndex;
  explicit Chat_Hrf_Data_MapWarp(int warp) : _i32WarpIndex(warp) {}
  std::string GetScreenString() const override;
  std::string color() const override;
  void ClickLink() const override;
};

// Where a player stands: others come there for some silver.
struct Chat_Hrf_Data_PCWarp : Chat_Hrf_Data {
  static constexpr int NeedSilver = 100;
  static constexpr const char* BASELOCALNAME = "UnKnownPlace";  // nobody can follow him there
  uint32_t _ui32Position, _i32MapIndex;
  std::string LocalName;
  Chat_Hrf_Data_PCWarp(uint32_t position, uint32_t map, std::string name)
      : _ui32Position(position), _i32MapIndex(map), LocalName(std::move(name)) {}
  std::string GetScreenString() const override { return LocalName; }
  void ClickLink() const override;
  bool Send(const std::string& line, int channel) const override;
};

namespace chat {
using Link = std::shared_ptr<Chat_Hrf_Data>;
Link linkTo(const ItemInfo_New& item);              // none: there is no such item
Link linkTo(uint32_t position, uint32_t mapIndex);  // none: nobody may warp there
const InnerMapInfo* areaOf(uint32_t position, uint32_t mapIndex);  // none: there is no such place
Link linkToMyPlace();                               // none, and the player is told, where that is so
}  // namespace chat
