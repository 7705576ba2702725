/*
 * Asks for a replacement mix when the player's unit enters the trigger, and takes it back when
 * that collider leaves, its object is disabled or the volume itself is disabled. All three ways
 * out end in Leave, which acts only while a player is held.
 */
#include "game/audio/music/AudioMixerSnapshotVolume.h"

#include "base/container/Container.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/music/IAudioMixerSnapshotReplacer.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(AudioMixerSnapshotVolume, Component, snapshotType, replacement)

void AudioMixerSnapshotVolume::WhenTriggerEntered(Collider& other)
{
	const auto* unit = other.Object().Find<IUnit>();
	const bool isPlaced = other.Object().Position() != Vector3::Zero; // units are made at the origin, and placed later
	if (!unit || unit->Team() != UnitType::Player || !isPlaced)
		return;
	_player = other;
	_playerDisabled = other.Object().WhenDisabled().Subscribe([this] { Leave(); });
	_replacer->AddSnapshotReplacementWithDelay(snapshotType, replacement);
}

void AudioMixerSnapshotVolume::WhenTriggerLeft(Collider& other)
{
	// Compares colliders, not units, so another collider of the same unit going out changes
	// nothing.
	if (_player.Get() == &other)
		Leave();
}

void AudioMixerSnapshotVolume::Leave()
{
	// Empties _player before anything else, so that a second way out, such as a disabled object
	// that also leaves the trigger, does nothing.
	if (std::exchange(_player, {}).IsSet())
		_replacer->RemoveSnapshotReplacementWithDelay(replacement);
}

} // namespace rooftop
