/*
 * Plays sequences of reactions on one unit. `TryStart` fills the queue and `StartNext` takes from
 * its front; each reaction reports back to `Follow`, which starts the next on success and empties
 * the queue on failure. Reactions are built when first needed and used again after that.
 */
#include "game/combat/reactions/UnitReactionManager.h"

#include "base/text/Format.h"
#include "game/combat/IDeathHandler.h"
#include "game/combat/reactions/UnitReaction.h"
#include "game/combat/reactions/UnitReactionsUtility.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

static bool IsRunning(const std::shared_ptr<UnitReaction>& reaction)
{
	return reaction && reaction->Status() == SkillStatus::Running;
}

UnitReactionManager::UnitReactionManager(IUnit& unit, Container& services)
	: _unit(unit), _services(services), _reactions(UnitReactionsUtility::ReactionTypes().size())
{
}

UnitReactionManager::~UnitReactionManager() = default;

bool UnitReactionManager::HasActive() const { return std::ranges::any_of(_reactions, IsRunning); }

std::vector<IUnitReaction*> UnitReactionManager::ActiveReactions() const
{
	std::vector<IUnitReaction*> active;
	for (const auto& reaction : _reactions)
		if (IsRunning(reaction))
			active.push_back(reaction.get());
	return active;
}

std::vector<IUnitReaction*> UnitReactionManager::StoredSequence() const
{
	std::vector<IUnitReaction*> stored;
	for (const Waiting& next : _queue)
		stored.push_back(next.Reaction);
	return stored;
}

IUnitReaction& UnitReactionManager::GetReaction(const Description& data)
{
	const auto types = UnitReactionsUtility::ReactionTypes();
	// Compared by address, so only the very description that stands in the table is found.
	const auto type = std::ranges::find(types, &data, &ReactionType::Data);
	if (type == types.end())
		throw InvalidOperationException(Format("Can't build reaction {0}", data.Name));
	std::shared_ptr<UnitReaction>& reaction = _reactions[type - types.begin()];
	if (!reaction)
	{
		reaction = type->Build(_unit, _services);
		// Subscribed once, when it is built, and so before any listener that gets the reaction
		// from here.
		reaction->SetState()
			.Subscribe([this, built = reaction.get()](SkillStatus status) { Follow(*built, status); })
			.EndWith(dynamic_cast<const Referable&>(_unit));
	}
	return *reaction;
}

void UnitReactionManager::TryStart(std::span<const Owned<UnitReactionData>> sequence)
{
	std::deque<Waiting> queue;
	for (const Owned<UnitReactionData>& data : sequence)
		queue.push_back({&GetReaction(KindOf(*data)), data.Share()});
	// Replaced only when the whole sequence is resolved: if a kind is unknown, the exception
	// leaves the old queue as it was. An empty sequence just clears it.
	_queue = std::move(queue);
	StartNext();
}

void UnitReactionManager::StartNext()
{
	if (_queue.empty())
		return;
	// Taken out before `Begin`, since a reaction that finishes at once comes back here through
	// `Follow` and must find the next one in front.
	const Waiting next = std::move(_queue.front());
	_queue.pop_front();
	// A death already requested would otherwise strike in the middle of a reaction that settles
	// death itself.
	if (next.Reaction->HasDeathValidator())
		_unit.DeathHandler().StopDeathRequest();
	next.Reaction->Begin(next.Data);
}

// What waits goes on inside the end of the one before, before others hear of that.
void UnitReactionManager::Follow(IUnitReaction& reaction, SkillStatus status)
{
	if (status == SkillStatus::Success)
		StartNext();
	else if (status == SkillStatus::Failed)
		_queue.clear();
	_switchState.Tell(reaction, status);
}

void UnitReactionManager::InterruptAll()
{
	_unit.Movement().StopMove();
	_queue.clear();
	for (const auto& reaction : _reactions)
		if (IsRunning(reaction))
			reaction->Interrupt();
}

} // namespace rooftop
