#pragma once

#include "base/Ref.h"
#include "game/enemies/BotsBrainId.h"

#include <memory>

namespace rooftop {

class Bot;
class IUnit;
struct BrainConfig;

// Leads the enemies of one fight: it hands out turns, a few for each target, and nobody attacks without one.
//
//     _brain = brains.Create();
//     registry.Add(*_brain);                               // before its enemies are born with its id
//     _brain->SetPlay(true);
class IBotsBrain : public Referable
{
public:
	virtual ~IBotsBrain() = default;

	virtual BotsBrainId Id() const = 0;
	virtual int TotalAttacks() const = 0; // how many attacks were allowed so far

	// Stopping takes back all turns.
	virtual void SetPlay(bool isPlaying) = 0;

	// Called by the enemies themselves.
	virtual void RegisterBot(Bot& bot) = 0;
	virtual void RemoveBot(Bot& bot) = 0;
};

class IBotsBrainFactory
{
public:
	virtual ~IBotsBrainFactory() = default;

	virtual std::unique_ptr<IBotsBrain> Create() = 0;
};

// Where enemies find their brain. It may go before them: then they have no turns any more.
class IBotsBrainProvider
{
public:
	virtual ~IBotsBrainProvider() = default;

	virtual void Add(IBotsBrain& brain) = 0;
	virtual IBotsBrain& Get(BotsBrainId id) const = 0; // an unknown one is an error
	virtual void Remove(BotsBrainId id) = 0;
};

// How enemies share their attacks on one target. A change only counts for brains that meet the target later.
class IBotsBrainConfigStorage
{
public:
	virtual ~IBotsBrainConfigStorage() = default;

	// For the player's unit the last one counts, and null brings the default back. Other units need a `ResetConfig` in between.
	virtual void SetConfigForTarget(const IUnit& target, std::shared_ptr<const BrainConfig> config) = 0;
	virtual void ResetConfig(const IUnit& target) = 0;

	virtual std::shared_ptr<const BrainConfig> GetTargetConfig(const IUnit& target) const = 0;
};

} // namespace rooftop
