#pragma once

#include "base/Log.h"
