/*
 * Shows an indicator and a beacon at the entrance of an available arena, and takes both away when
 * the object is disabled. The indicator is shown and hidden by signals that name the spawn point.
 * A feature flag decides whether it is shown once or follows the player's distance frame by frame.
 */
#include "game/interactions/objects/ArenaInteractableObject.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "game/camera/IBeaconService.h"
#include "game/missions/MissionDatabases.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

DESCRIBE_DERIVED(ArenaInteractableObject, AbstractInteractableObject, InteractionAvailableLabel, InteractionUnavailableLabel,
	ArenaSpawnPointId, DetectionDistance, ArenaId)

void ArenaInteractableObject::Construct(IBeaconService& beacons, const IArenaConfiguration& arenas,
	const IArenaMissionDatabase& missions, const IGameFeaturesConfiguration& features)
{
	_beacons = &beacons;
	_arenas = &arenas;
	_features = &features;
	// Kept, because the beacon must be turned off with the type it was turned on with.
	_indicatorType = missions.GetIndicatorType(ArenaId);
}

bool ArenaInteractableObject::CanInteract() const { return _arenas->IsArenaAvailable(ArenaId); }

LocalizationId ArenaInteractableObject::InteractionLabel() const
{
	return CanInteract() ? InteractionAvailableLabel : InteractionUnavailableLabel;
}

void ArenaInteractableObject::WhenEnabled()
{
	// Asked once for each enabling: an arena that opens later gets its mark and beacon when the
	// object is enabled next.
	if (!CanInteract())
		return;
	Flows().Start(Mark());
	_beacons->TurnOn(_indicatorType, Position());
}

void ArenaInteractableObject::WhenDisabled()
{
	// The base ends the zone visit. What follows runs even if the arena was unavailable and
	// nothing had been shown.
	AbstractInteractableObject::WhenDisabled();
	_beacons->TurnOff(_indicatorType);
	SetMarked(false);
}

Flow<> ArenaInteractableObject::Mark()
{
	// The object may be enabled before there is a player.
	while (!Players().Player())
		co_await NextFrame();
	if (_features->Get().IsIndicatorsUpdateEnabled) // then whoever shows the marks looks to the distance
	{
		SetMarked(true);
		co_return;
	}
	while (true)
	{
		// The signal goes out in each frame, whether or not the answer has changed.
		SetMarked(IsPlayerNear());
		co_await NextFrame();
	}
}

bool ArenaInteractableObject::IsPlayerNear() const
{
	const IUnit* player = Players().Player();
	const int distance = DetectionDistance;
	// Comparing squares spares a root. With a distance of 5, a player 4.9 away gives 24.01 < 25
	// and is near, but one exactly 5 away isn't. The default of 0 lets nobody be near.
	return player && (player->Body().Position() - Position()).SquaredLength() < static_cast<float>(distance * distance);
}

void ArenaInteractableObject::SetMarked(bool isMarked)
{
	if (isMarked)
		Signals().Tell(ShowMissionIndicatorSignal(ArenaSpawnPointId, _indicatorType, MissionFamily::Arena, MissionType::Fight));
	else
		Signals().Tell(HideMissionIndicatorSignal(ArenaSpawnPointId));
}

} // namespace rooftop
