#pragma once
#include <mutex>

#include "sandbox/evening/Evening.h"

// Notes what the operator was asked for, and what it took and gave for that.
class Ledger {
 public:
  explicit Ledger(GameServer& game);
  ~Ledger();
  std::vector<Asked> news();  // since the last call

 private:
  void note(sandbox::Player& player, const SIOCPPacket& request, size_t size, bool after);
  GameServer& game_;
  std::mutex lock_;
  std::vector<Asked> news_;
  uint32_t who_ = 0;  // asked last, and what he had then
  int64_t coins_ = 0, diamonds_ = 0, silver_ = 0;
  std::string before_;
  std::map<int, std::map<int, int>> grown_;
};
