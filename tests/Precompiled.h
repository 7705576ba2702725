#pragma once

#include "base/Precompiled.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
