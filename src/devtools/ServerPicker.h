#pragma once
#include "engine/ui/View.h"

// Developers choose the game server before the client connects; it holds until the program ends.
class ConfirmManager_TestServer : public View {
 public:
  WIDGETS(_Dropdown)
  CLICKS(ClickSelectServer)
  void Open();
  void ClickSelectServer();

 private:
  struct TestServerData {
    std::string _Name, _IP;
    int _Port = 14001;
  };
  std::vector<TestServerData> _TestServerList;
};
