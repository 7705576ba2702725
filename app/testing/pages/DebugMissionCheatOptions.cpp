/*
 * Lets a tester put together groups of enemies and asks for a fight against them by a signal. The
 * groups live in _enemies, which the menu edits in place and Fight copies into the signal.
 */
#include "app/testing/pages/DebugMissionCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "base/events/SignalBus.h"
#include "game/signals/CheatSignals.h"
#include "metagame/config/enemies/IEnemyConfiguration.h"

namespace rooftop {

void DebugMissionCheatOptions::ListOptions(DebugOptions& options)
{
	// Makes sure that there is a group to show. The action that removes groups keeps the last one
	// for the same reason.
	if (_enemies.empty())
		Add();
	options.Group("Debug Mission", 12);
	options.Action("Create Mission", [this] { Fight(); });
	options.Action("Destroy Mission", [this] { _signals.Tell(DestroyDebugMissionCheatSignal{}); });
	options.Action("Add Enemy", [this] { Add(); });
	options.Action("Remove Enemy", [this] {
		if (_enemies.size() > 1)
			_enemies.pop_back();
	});

	options.Group("Debug Mission Enemies", 13);
	// The options refer to the entries themselves. Adding or removing at the end of a deque leaves
	// references to its other entries valid.
	for (Enemies& enemies : _enemies)
	{
		options.Choice("Enemy", enemies.Id, [this] { return _config.GetAllEnemies(); });
		options.Value("Count", enemies.Count, 1);
		options.Value("OverrideUnitHealth", enemies.OverridesHealth);
		options.Value("UnitHealth", enemies.Health, 1);
	}
}

// Starts with the first configured enemy, so the configuration needs at least one.
void DebugMissionCheatOptions::Add() { _enemies.push_back({.Id = _config.GetAllEnemies().at(0)}); }

void DebugMissionCheatOptions::Fight()
{
	CreateDebugMissionCheatSignal fight;
	for (const Enemies& enemies : _enemies)
		fight.UnitGroups.push_back(
			{std::string(enemies.Id.View()), enemies.Count, enemies.OverridesHealth, enemies.Health});
	_signals.Tell(fight);
}

} // namespace rooftop
