/*
 * Creates, replaces and removes the player's unit, and keeps the list of bot targets in step with
 * it. A fresh spawn removes the old unit, resets the camera and starts at the origin.
 * RegeneratePlayer instead leaves the camera alone and carries velocity and equipment from the old
 * unit to the new one, so it must read them before DestroyPlayer.
 */
#include "game/flow/player/PlayerFactory.h"

#include "base/ids/UnitId.h"
#include "base/maths/Quaternion.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/heroes/IHeroSquadConfiguration.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

void PlayerFactory::SpawnPlayer(IHeroSquadMember& member)
{
	DestroyPlayer(true);
	IUnit& player = SpawnPlayer(member, Vector3::Zero, Quaternion::Identity);
	player.State().Attributes().TryApply(std::array{UnitAttribute::Initialization, UnitAttribute::JustSpawned});
}

IUnit& PlayerFactory::SpawnPlayer(IHeroSquadMember& member, const Vector3& position, const Quaternion& rotation)
{
	// The character's id serves as the unit's id too. Health and energy come from the squad
	// member, so a hero returns with the values kept there.
	IUnit& player = _units.SpawnPlayer(_kinds.Get(UnitId(member.CharacterId().View())), position, rotation,
		member.HealthNormalized().Value(), member.SkillEnergy().Value());
	_targets.Add(player);
	return player;
}

void PlayerFactory::DestroyPlayer(bool resetCamera)
{
	IUnit* player = _players.Player();
	if (!player)
		return;
	// Taken off the list while the unit still exists, so that bots aren't left with a destroyed
	// target.
	_targets.Remove(*player);
	player->CombatManager().Clear();
	if (resetCamera)
	{
		_cameras.SetCamera(CameraType::Static);
		_cameras.CompleteCurrentBlend();
	}
	player->Body().Transform().SetActive(false); // at once out of the way of the next one
	player->Body().Destroy();
}

// The next one stands upright, and goes on as fast as the last, with what he carried.
void PlayerFactory::RegeneratePlayer(IHeroSquadMember& member, const Vector3& position, const Quaternion& rotation)
{
	Vector3 velocity, effect = position;
	Quaternion upright = rotation;
	std::vector<EquipmentId> carried;
	if (IUnit* last = _players.Player())
	{
		IUnitBody& body = last->Body();
		velocity = body.Velocity();
		// A tilted unit is turned upright first and its new rotation replaces the one passed in.
		// The effect rises by half the height: for a unit 2 high, by 1.
		if (body.Transform().Up() != Vector3::Up)
		{
			body.SetForward(body.Transform().Forward());
			upright = body.Transform().Rotation();
			effect += Vector3::Up * (body.Height() / 2);
		}
		last->CombatManager().Clear(); // equipment that his skills put on him isn't handed on
		carried = last->Equipment().GetEquipment();
	}
	// The camera isn't reset, so the view doesn't jump when heroes change.
	DestroyPlayer(false);
	PlayChangeHeroEffect(effect);
	IUnit& player = SpawnPlayer(member, position, upright);
	for (EquipmentId thing : carried)
		player.Equipment().Equip(thing);
	player.Body().SetVelocity(velocity);
}

void PlayerFactory::PlayChangeHeroEffect(const Vector3& position)
{
	_effects.RetrieveElement<EffectPoolableElement>(EffectSelector(_squad.ChangeEffect().View()),
		[&](EffectPoolableElement& effect) { effect.Object().SetPosition(position); });
}

} // namespace rooftop
