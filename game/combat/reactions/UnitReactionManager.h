/*
 * Declares the manager that owns a unit's reactions and the queue of those still to come. There is
 * at most one object per kind, so beginning a kind anew reuses the same one.
 */
#pragma once

#include "game/combat/IUnitReactionManager.h"

#include <deque>

namespace rooftop {

class Container;
class IUnit;
class UnitReaction;

class UnitReactionManager final : public IUnitReactionManager
{
public:
	UnitReactionManager(IUnit& unit, Container& services);
	~UnitReactionManager() override;

	const Event<IUnitReaction&, SkillStatus>& ReactionSwitchState() const override { return _switchState; }

	bool HasActive() const override;
	std::vector<IUnitReaction*> ActiveReactions() const override;
	std::vector<IUnitReaction*> StoredSequence() const override;
	void TryStart(std::span<const Owned<UnitReactionData>> sequence) override;
	void InterruptAll() override;
	IUnitReaction& GetReaction(const Description& data) override;

	using IUnitReactionManager::GetReaction;
	using IUnitReactionManager::TryStart;

private:
	struct Waiting
	{
		// Points into `_reactions`, whose objects stay until the manager goes.
		IUnitReaction* Reaction;
		// Shared, so the data outlives the sequence that was handed to `TryStart`.
		std::shared_ptr<const UnitReactionData> Data;
	};

	void StartNext();
	void Follow(IUnitReaction& reaction, SkillStatus status);

	IUnit& _unit;
	Container& _services;
	std::vector<std::shared_ptr<UnitReaction>> _reactions; // in the order of their types; null until somebody needs it
	std::deque<Waiting> _queue;
	Event<IUnitReaction&, SkillStatus> _switchState;
};

} // namespace rooftop
