/*
 * Declares a cheat page for each of several kinds of missions, and a page of counters. The pages
 * list their options through ICheatOptions, hold references to the services they read and change,
 * and keep the tester's picks as plain members, which last as long as the page does. The encounter
 * page also answers through IEncountersCheatOptions. Since services are held by reference, they
 * must outlive the pages.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "app/testing/IEncountersCheatOptions.h"
#include "base/ids/ArenaId.h"
#include "base/ids/EventMissionId.h"
#include "base/ids/GameObjectAssetId.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

// Forward declarations are enough for types used only by reference or pointer; the ids are members
// by value and need their headers.
class IArenaConfiguration;
class IArenaMissionCheatService;
class IArenaMissionLoopProvider;
class IArenaSetProvider;
class IDazuCampMissionCheatService;
class IDazuCampMissionProgressService;
class IEncounterMissionCheatService;
class IEncounterMissionDatabase;
class IEventMissionCheatService;
class IEventMissionConfiguration;
class IEventMissionDatabase;
class IEventMissionProgressService;
class IGameStateStorage;
class IPlayerProvider;
class IPortalMissionCheatService;
class IPortalMissionDatabase;
class IPortalMissionProgressProvider;
class ISceneService;
class SignalBus;
struct EncounterMissionDatabaseEntity;

// A page for each family of missions beside the campaign and its side missions.

class MissionCountersCheatOptions final : public ICheatOptions
{
public:
	explicit MissionCountersCheatOptions(IGameStateStorage& storage) : _storage(storage) {}

	void ListOptions(DebugOptions& options) override;

private:
	// Searches the stored arena states; 0 if there is none for this arena.
	int CountArena(const ArenaId& arena) const;

	IGameStateStorage& _storage;
};

// The second base lets others ask for the timer switch without knowing this page.
class EncountersCheatOptions final : public ICheatOptions, public IEncountersCheatOptions
{
public:
	EncountersCheatOptions(
		const IEncounterMissionDatabase& database, IEncounterMissionCheatService& encounters, const ISceneService& scenes)
		: _database(database), _encounters(encounters), _scenes(scenes) {}

	void ListOptions(DebugOptions& options) override;
	bool ShowTimers() const override { return _showTimers; }

private:
	const EncounterMissionDatabaseEntity* FindChosen() const; // null if none is
	// Needs an encounter of the current scene and one of that encounter's own points.
	void TrySpawn();

	const IEncounterMissionDatabase& _database;
	IEncounterMissionCheatService& _encounters;
	const ISceneService& _scenes;
	GameObjectAssetId _encounter; // none until one is picked
	// Stays when another encounter is picked, so it has to be looked up among that encounter's
	// points before use.
	SpawnPointId _point;
	bool _showTimers = false;
};

// Needs no pick: one action is for the current camp, the other for all of them.
class DazuCampCheatOptions final : public ICheatOptions
{
public:
	DazuCampCheatOptions(IDazuCampMissionCheatService& camps, const IDazuCampMissionProgressService& progress)
		: _camps(camps), _progress(progress) {}

	void ListOptions(DebugOptions& options) override;

private:
	IDazuCampMissionCheatService& _camps;
	const IDazuCampMissionProgressService& _progress;
};

class PortalMissionCheatOptions final : public ICheatOptions
{
public:
	PortalMissionCheatOptions(const IPortalMissionDatabase& database, IPortalMissionCheatService& portals,
		const IPortalMissionProgressProvider& progress, const ISceneService& scenes)
		: _database(database), _portals(portals), _progress(progress), _scenes(scenes) {}

	void ListOptions(DebugOptions& options) override;

private:
	const IPortalMissionDatabase& _database;
	IPortalMissionCheatService& _portals;
	const IPortalMissionProgressProvider& _progress;
	const ISceneService& _scenes;
	int _number = 0; // from 1; none until one is picked
};

class EventMissionCheatOptions final : public ICheatOptions
{
public:
	EventMissionCheatOptions(IEventMissionProgressService& progress, const IEventMissionConfiguration& configuration,
		const IEventMissionDatabase& database, const ISceneService& scenes, IEventMissionCheatService& events)
		: _progress(progress), _configuration(configuration), _database(database), _scenes(scenes), _events(events) {}

	void ListOptions(DebugOptions& options) override;

private:
	// Depends on the current scene and the picked event, so the result can change between listing
	// and pressing.
	int CountMissions() const;
	const EventMissionId& Event() const;

	IEventMissionProgressService& _progress;
	const IEventMissionConfiguration& _configuration;
	const IEventMissionDatabase& _database;
	const ISceneService& _scenes;
	IEventMissionCheatService& _events;
	EventMissionId _event; // none until one is picked
	int _number = 0;       // from 1; likewise
};

// Keeps the pick apart from the arena seen last, so that entering an arena changes the pick once
// and the tester may then choose another.
class ArenaCheatOptions final : public ICheatOptions
{
public:
	ArenaCheatOptions(IArenaMissionCheatService& arenas, const IArenaMissionLoopProvider& loops, const IPlayerProvider& players,
		SignalBus& signals, const IArenaConfiguration& configuration, const IArenaSetProvider& progress)
		: _arenas(arenas), _loops(loops), _players(players), _signals(signals), _configuration(configuration),
		  _progress(progress) {}

	void ListOptions(DebugOptions& options) override;

private:
	// Returns only the pick; the player's arena gets there through PickArena() when the options
	// are listed, and entering another arena replaces a pick made by hand.
	const ArenaId& Arena(); // that which was picked, or else the one where the player is
	void PickArena(const ArenaId& arena);
	void SetLevel();

	IArenaMissionCheatService& _arenas;
	const IArenaMissionLoopProvider& _loops;
	const IPlayerProvider& _players;
	SignalBus& _signals;
	const IArenaConfiguration& _configuration;
	const IArenaSetProvider& _progress;
	ArenaId _arena;
	ArenaId _lastArena; // where he was when somebody looked last
	// PickArena() sets it to one more than the arena's completed missions.
	int _level = 1;
};

} // namespace rooftop
