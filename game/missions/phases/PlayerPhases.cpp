/*
 * Phases that change the player or his squad: attributes, root motion, a lent hero and health.
 * Those with something to undo are classes that remember in Play what OnClear has to take back;
 * the others are functions run by ActPhase. The player is looked up anew each time, since there
 * may be none or a different one by the time the mission is cleared.
 */
#include "game/missions/phases/PlayerPhases.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/flow/LentHeroes.h"
#include "game/missions/phases/FunctionPhase.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/rewards/IContentService.h"

#include <algorithm>

namespace rooftop {

namespace {

class SetPlayerAttributesPhase final : public FunctionPhase
{
public:
	SetPlayerAttributesPhase(const SetPlayerAttributesPhaseConfig& config, const IPlayerProvider& players)
		: FunctionPhase(config), _config(config), _players(players) {}

private:
	Flow<> Play() override
	{
		IUnit* player = _players.Player();
		if (!player)
			co_return;
		IUnitAttributesState& attributes = player->State().Attributes();
		if (std::ranges::count(_config.AttributesToAdd, UnitAttribute::CinematicPlaying))
			BringToLife(*player); // before he gets them
		// Has to run before TryApply, after which the new attributes would look like old ones. If
		// the config adds two and the player has the first already, only the second is noted, and
		// OnClear leaves him the first.
		for (UnitAttribute attribute : _config.AttributesToAdd)
			if (!attributes.Has(attribute))
				_added.push_back(attribute);
		attributes.TryApply(_config.AttributesToAdd.Items());
		attributes.TryRemove(_config.AttributesToRemove.Items());
	}

	// A mission that is lost never comes to the phase that removes them.
	void OnClear() override
	{
		// The list is emptied even if there is no player, so a later clear won't remove anything
		// twice. Attributes that Play removed aren't given back.
		const std::vector<UnitAttribute> added = std::exchange(_added, {});
		if (IUnit* player = _players.Player())
			player->State().Attributes().TryRemove(added);
	}

	const SetPlayerAttributesPhaseConfig& _config;
	const IPlayerProvider& _players;
	std::vector<UnitAttribute> _added;
};

class SetPlayerRootMotionPhase final : public FunctionPhase
{
public:
	SetPlayerRootMotionPhase(const SetPlayerRootMotionPhaseConfig& config, const IPlayerProvider& players)
		: FunctionPhase(config), _config(config), _players(players) {}

private:
	Flow<> Play() override
	{
		// Only a phase that switches root motion off has something to undo. One with IsDisable
		// false switches it on, and clearing it changes nothing.
		_isOff = _config.IsDisable;
		Set(_config.IsDisable);
		co_return;
	}

	void OnClear() override
	{
		if (std::exchange(_isOff, false))
			Set(false);
	}

	void Set(bool isDisabled)
	{
		IUnit* player = _players.Player();
		if (!player)
			return;
		// The body is moved while root motion is still disabled, and only then is it switched on
		// again.
		if (!isDisabled && player->Body().Transform().IsActive()) // a cutscene that hides him may end later
			player->Body().MoveToAnimator(); // where a clip has brought him meanwhile
		player->Movement().SetDisableRootMotion(isDisabled);
	}

	const SetPlayerRootMotionPhaseConfig& _config;
	const IPlayerProvider& _players;
	bool _isOff = false;
};

void AddTemporaryCharacterPhase(
	const AddTemporaryCharacterPhaseConfig& lent, IContentService& contents, IHeroesSquadService& squad)
{
	// The hero comes first, then his skills, and he is selected last, when the squad can have him.
	// The contents are copies, so the config stays as it was for another round.
	contents.TryApplyContent(std::make_shared<TemporaryCharacterContent>(lent.TemporaryCharacterContent));
	Contents skills;
	for (const TemporarySkillContent& skill : lent.TemporarySkillContents)
		skills.push_back(std::make_shared<TemporarySkillContent>(skill));
	contents.ApplyContent(skills);
	squad.TrySelectMember(lent.TemporaryCharacterContent.CharacterId);
}

// Takes the lent hero back either when it plays or, if the mission never got this far, when it is
// cleared. So here the flag means that nothing is left to do, the reverse of the flag in
// SetPlayerRootMotionPhase.
class RemoveTemporaryCharacterPhase final : public FunctionPhase
{
public:
	RemoveTemporaryCharacterPhase(const RemoveTemporaryCharacterPhaseConfig& config, LentHeroes& lent)
		: FunctionPhase(config), _lent(lent) {}

private:
	Flow<> Play() override
	{
		// Set before the wait for the next frame, so that a clear during that wait doesn't take
		// the hero back a second time.
		_isTemporaryCharacterRemoved = true;
		_lent.TakeBack();
		co_await NextFrame(); // another hero has just been made, and the mission may end now, which is much work too
	}

	void OnClear() override
	{
		if (!std::exchange(_isTemporaryCharacterRemoved, false))
			_lent.TakeBack();
	}

	LentHeroes& _lent;
	bool _isTemporaryCharacterRemoved = false;
};

void RestoreSquadHealthPhase(const RestoreSquadHealthPhaseConfig&, IHeroesSquadService& squad)
{
	squad.RestoreSquadHealth();
}

} // namespace

DESCRIBE_DERIVED(SetPlayerAttributesPhaseConfig, IPhaseConfig, AttributesToAdd, AttributesToRemove)
DESCRIBE_DERIVED(SetPlayerRootMotionPhaseConfig, IPhaseConfig, IsDisable)
DESCRIBE_DERIVED(AddTemporaryCharacterPhaseConfig, IPhaseConfig, TemporaryCharacterContent, TemporarySkillContents)
DESCRIBE_DERIVED(RemoveTemporaryCharacterPhaseConfig, IPhaseConfig)
DESCRIBE_DERIVED(RestoreSquadHealthPhaseConfig, IPhaseConfig)

std::shared_ptr<IPhase> SetPlayerAttributesPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetPlayerAttributesPhase>(*this);
}

std::shared_ptr<IPhase> SetPlayerRootMotionPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetPlayerRootMotionPhase>(*this);
}

std::shared_ptr<IPhase> AddTemporaryCharacterPhaseConfig::CreatePhase(Container& services) const
{
	// ActPhase has no undo of its own: the hero lent here is returned by
	// RemoveTemporaryCharacterPhase, so a mission that lends one needs that phase too.
	return services.Create<ActPhase<AddTemporaryCharacterPhase>>(*this);
}

std::shared_ptr<IPhase> RemoveTemporaryCharacterPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<RemoveTemporaryCharacterPhase>(*this);
}

std::shared_ptr<IPhase> RestoreSquadHealthPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<RestoreSquadHealthPhase>>(*this);
}

} // namespace rooftop
