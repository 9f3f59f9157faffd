#pragma once

// While one lives and `covered` holds, each frame makes only some of the pictures ready that show for the first time;
// the others show a little later. For what lies behind a loading screen, which moves on meanwhile.
class InTurn {
 public:
  explicit InTurn(bool covered);
  ~InTurn();
  InTurn(const InTurn&) = delete;
  InTurn& operator=(const InTurn&) = delete;
};
