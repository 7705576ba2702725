#pragma once

#include "engine/Engine.h"
#include "engine/scene/Scenes.h"

#include <gtest/gtest.h>

namespace rooftop {

// A test in content/city/Street.json, with the services that things in a street ask for and nothing else of the game.
// Whoever places something there that asks for another one binds it in TestStreet.cpp, once for all tests.
struct TestStreet : testing::Test
{
	TestStreet();

	rooftop::Engine Engine;
	Scenes& World = Scenes::Current();
};

} // namespace rooftop
