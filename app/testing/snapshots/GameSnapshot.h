#pragma once

#include "app/testing/snapshots/RawInputAction.h"

#include <deque>
#include <utility>
#include <vector>

namespace rooftop {

// A moment of the game that testers keep and send: the player's saved game with the chances of that moment, what he did since,
// and who was there.
struct GameSnapshot
{
	std::string Name;
	std::vector<std::pair<std::string, std::string>> PreferencesSnapshot; // each key once
	std::string RandomSeed;                                               // a Guid
	std::deque<RawInputAction> InputActions;

	// Documents of a unit each. They are for readers: no game reads them.
	std::string PlayerState;
	std::vector<std::string> EnemyState;

	const std::string* FindPreference(std::string_view key) const
	{
		for (const auto& [name, value] : PreferencesSnapshot)
			if (name == key)
				return &value;
		return nullptr;
	}
};

} // namespace rooftop
