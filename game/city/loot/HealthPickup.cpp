/*
 * Measures the distance to the current player in each late update and, once he is alive and near
 * enough, heals him and destroys its own object.
 */
#include "game/city/loot/HealthPickup.h"

#include "base/container/Container.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"

namespace rooftop {

DESCRIBE_DERIVED(HealthPickup, Component, RestoreHP, PickupSFX, PickupEffect, PickUpRange)

void HealthPickup::LateUpdate()
{
	IUnit* player = _players->Player();
	// A dead hero doesn't use the pickup up, so it is still there for the next one.
	if (player && !IsDead(*player)
		&& Distance(player->Body().Transform().Position(), Object().Position()) < PickUpRange)
		Heal(*player);
}

void HealthPickup::Heal(IUnit& player)
{
	player.Health().Receive(static_cast<float>(RestoreHP));
	if (PickupEffect)
		Scenes::Current().Instantiate(*PickupEffect, {.Position = Object().Position()});
	if (!PickupSFX.IsMissing())
		GlobalAudioPlayer::PlaySFXAtPosition(PickupSFX, Object().Position());
	// Comes last, since effect and sound are placed at this object's position.
	Object().Destroy();
}

} // namespace rooftop
