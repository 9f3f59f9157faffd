#pragma once
#include "features/guild/MunpaListCon.h"

// A guild that is only looked at.
class ListItem_Munpa_Munpa : public ListItem_Munpa {
 public:
  void show(const MunpaData& guild, int rank);
  std::string layoutName() const override { return "ListItem_Munpa"; }
};

// The older screen of the guilds: their ranking.
class UICon_Guild : public UICon {
 public:
  Rows<ListItem_Munpa_Munpa> List_Guild{this, "List_Guild"};
  WIDGETS(Obj_NoneList)
  void onBuilt() override;
  void fill() override;
  void refresh();

 private:
  std::vector<uint32_t> listed_;
};
