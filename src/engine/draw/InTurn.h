#pragma once
#include <cstddef>

// While one lives, a frame makes only so many bytes of those pictures ready that show for the first time; the others
// are unpacked beside it and show with the next one. In memory, where there may be no next one, all are there at once.
class InTurn {
 public:
  explicit InTurn(size_t bytes);
  ~InTurn();
  InTurn(const InTurn&) = delete;
  InTurn& operator=(const InTurn&) = delete;

 private:
  const size_t before_;
};
