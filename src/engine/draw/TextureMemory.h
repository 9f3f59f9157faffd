#pragma once
#include <cstddef>
#include <map>
#include <span>
#include <vector>

// Takes large pages from the system, each at once. Of its usual ones each was taken when it was first written, and in a
// window's first frame that took longer than all else. For one thread.
class LargeBlocks {
 public:
  LargeBlocks();
  // None where there is no more room. What comes and goes with each frame lies apart, at the end.
  void* take(size_t bytes, bool atEnd = false);
  void free(void* block);
  bool holds(const void* block) const;
  void giveBack();  // to the system, what nobody had for the last few of these calls
  // What is taken next and the system still has. It counts as used; any thread may have the system bring it.
  std::vector<std::span<char>> next(size_t bytes);

 private:
  static size_t sizeOf(const void* block);
  void use(size_t from, size_t size);

  char* first_ = nullptr;
  std::map<size_t, size_t> free_;  // from where, and how much
  std::vector<int> used_;          // each part: in which call last; 0 where the system has it
  int call_ = 1;
};

// Without a graphics card textures lie in memory, by far the most of it, and each that is stretched takes more of it
// for a moment. What the graphics library takes for them while one lives comes from here; all else may be given back by
// others than the library.
struct TextureMemory {
  enum For { Textures, Copies };
  explicit TextureMemory(For what);
  ~TextureMemory();
  static void prepare();
  static void makeRoom();
  static void onceASecond();
};
