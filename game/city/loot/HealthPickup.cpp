#include "game/city/loot/HealthPickup.h"

#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/units/IHealthSystem.h"
#include "studio/DevLogs.h"

namespace rooftop {

DESCRIBE_DERIVED(HealthPickup, Component, RestoreHP, PickupSFX, PickupEffect, PickUpRange)

void HealthPickup::WhenStarted()
{
	for (SceneObject* player : Scenes::Current().FindAllTagged(ObjectTag("Player")))
		_players.push_back(*player);
}

void HealthPickup::LateUpdate()
{
	for (const Ref<SceneObject>& player : _players)
		if (player && Distance(player->Position(), Object().Position()) < PickUpRange)
			AddHealthToPlayer(*player);
}

void HealthPickup::AddHealthToPlayer(const SceneObject& player)
{
	if (auto* health = player.Find<IHealthSystem>())
		health->Receive(static_cast<float>(RestoreHP));
	else
		DevLogs::Log(Format("No health system found on {0}", player.Name()));
	if (PickupEffect)
		Scenes::Current().Instantiate(*PickupEffect, {.Position = Object().Position()});
	if (!PickupSFX.IsMissing())
		GlobalAudioPlayer::PlaySFXAtPosition(PickupSFX, Object().Position());
	Object().Destroy();
}

} // namespace rooftop
