/*
 * Takes control from the hero or returns it, swaps him for another of the squad, or moves him.
 * PlayerOf is defined here and shared with the other actions of talks. Each action keeps pointers
 * that Construct fills, so Construct must come before Invoke.
 */
#include "base/Errors.h"
#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/ICombatManager.h"
#include "game/interactions/IInteractionAction.h"
#include "game/interactions/talks/PlayerOf.h"
#include "game/movement/IInputManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitPreset.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

// What becomes of the hero in a talk.

namespace rooftop {

IUnit& PlayerOf(const IPlayerProvider& players)
{
	if (IUnit* player = players.Player())
		return *player;
	throw InvalidOperationException("There is no hero.");
}

// The hero stands still and ignores all buttons, or can act again.
struct DisablePlayerInputAction final : IInteractionAction
{
	bool IsDisable = false;

	void Construct(IPlayerProvider& players, IInputManager& input)
	{
		_players = &players;
		_input = &input;
	}

	Flow<> Invoke(CancellationToken) override
	{
		IUnit& player = PlayerOf(*_players);
		// Needed only when control is taken; returning it runs Apply alone.
		if (IsDisable)
			BringToLife(player);
		Apply(player);
		if (IsDisable)
			PutOnGround(player); // or else he would hang in the air
		co_await NextUpdate();
	}

	void GiveBack() override
	{
		// An action that takes control has nothing to give back. Past this line IsDisable is
		// false, so Apply switches things on.
		if (IsDisable)
			return;
		// Asks the provider and not PlayerOf, which would throw: without a hero the input must
		// still come back.
		if (IUnit* player = _players->Player())
			Apply(*player);
		else
			_input->SetActive(true);
	}

	DESCRIBED(DisablePlayerInputAction)

private:
	void Apply(IUnit& player)
	{
		// IsDisable drives both directions, so what one action switches off, another with the
		// opposite value switches on again.
		player.State().SetDisableMovementInput(IsDisable);
		player.State().SetDisableSkillInput(IsDisable);
		player.SetActive(!IsDisable);
		// In the air the movement speed is left as it is.
		if (!player.State().Attributes().Has(UnitAttribute::InAir))
			player.Animator().SetMovementSpeed(0);
		// Happens in both directions, so skills are also interrupted when control returns.
		player.CombatManager().InterruptAll();
		_input->SetActive(!IsDisable);
	}

	IPlayerProvider* _players = nullptr;
	IInputManager* _input = nullptr;
};
DESCRIBE_DERIVED(DisablePlayerInputAction, IInteractionAction, IsDisable)

// Another hero of the squad comes, if he can.
struct ChangePlayerAction final : IInteractionAction
{
	std::shared_ptr<const UnitPreset> PlayerPreset;

	void Construct(IHeroesSquadService& squad) { _squad = &squad; }

	Flow<> Invoke(CancellationToken) override
	{
		// The result isn't looked at: if the hero can't be chosen, the talk goes on with the
		// present one.
		_squad->TrySelectMember(CharacterId(PlayerPreset->Id));
		co_await NextUpdate();
	}

	DESCRIBED(ChangePlayerAction)

private:
	IHeroesSquadService* _squad = nullptr;
};
DESCRIBE_DERIVED(ChangePlayerAction, IInteractionAction, PlayerPreset)

// Puts the hero in front of somebody at once. He looks where he looked before.
struct TeleportPlayerToTargetAction final : IInteractionAction
{
	Ref<SceneObject> TargetObject;
	float DistanceToObject = 0;

	void Construct(IPlayerProvider& players) { _players = &players; }
	void InitializeUnit(Ref<IUnit> unit) override { TargetObject = unit->Body().Transform(); }

	Flow<> Invoke(CancellationToken) override
	{
		IUnit& player = PlayerOf(*_players);
		player.State().SetDisableMovementInput(false);
		// With the target at (5,0,5), facing (0,0,1), and a distance of 2, the hero lands at
		// (5,0,7).
		PutOnFeet(player, TargetObject->Position() + TargetObject->Forward() * DistanceToObject);
		co_await NextUpdate();
	}

	DESCRIBED(TeleportPlayerToTargetAction)

private:
	IPlayerProvider* _players = nullptr;
};
DESCRIBE_DERIVED(TeleportPlayerToTargetAction, IInteractionAction, TargetObject, DistanceToObject)

} // namespace rooftop
