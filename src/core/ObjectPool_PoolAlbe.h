#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Ref.h"

// What a pooled thing is told. It also has `Item& Instantiate()`, which makes another one like it.
class PoolAlbe {
 public:
  virtual ~PoolAlbe() = default;
  virtual void Init() {}         // once, when it is new
  virtual void OnOutPooled() {}  // handed out
  virtual void OnPooled() {}     // given back
};

// Copies of one thing that come and go: rows, icons. Those given back are handed out again, the oldest first.
template <class Item>
class ObjectPool_PoolAlbe {
 public:
  explicit ObjectPool_PoolAlbe(Item& tmplate) : _Template(tmplate) {}

  Item& GetItem() {
    while (!_Pool.empty() && !_Pool.front()) _Pool.pop_front();  // destroyed meanwhile
    if (_Pool.empty()) AddItem();
    const Ref<Item> item = _Pool.front();
    _Pool.pop_front();
    item->OnOutPooled();
    return *item;
  }
  void AddItem() {
    Item& item = _Template->Instantiate();
    item.Init();
    _Pool.push_back(item);
  }
  void PoolItem(Item& item) {
    item.OnPooled();
    _Pool.push_back(item);
  }

 private:
  Ref<Item> _Template;
  std::deque<Ref<Item>> _Pool;
};
