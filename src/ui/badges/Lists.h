#pragma once
#include "engine/base/Lists.h"
