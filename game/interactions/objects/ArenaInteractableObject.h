/*
 * Declares an interactable object whose use depends on an arena being available. Label and
 * `CanInteract` ask the arena configuration anew at each call, so they can't disagree with it. It
 * doesn't start by itself.
 */
#pragma once

#include "base/ids/ArenaId.h"
#include "game/interactions/IArenaEntrance.h"
#include "game/interactions/objects/AbstractInteractableObject.h"
#include "game/missions/IndicatorType.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class IArenaConfiguration;
class IArenaMissionDatabase;
class IBeaconService;
class IGameFeaturesConfiguration;

// The way into an arena. It is marked while the arena can be entered.
class ArenaInteractableObject final : public AbstractInteractableObject, public IArenaEntrance
{
public:
	LocalizationId InteractionAvailableLabel;
	LocalizationId InteractionUnavailableLabel;
	SpawnPointId ArenaSpawnPointId; // where the mark stands
	int DetectionDistance = 0;      // from nearer than this it is marked
	// The member has the name of its type, so inside the class the type needs its namespace.
	rooftop::ArenaId ArenaId;

	// Hides the base's `Construct`, which needs a call of its own: without it `Signals()` and
	// `Players()` have nothing to return.
	void Construct(IBeaconService& beacons, const IArenaConfiguration& arenas, const IArenaMissionDatabase& missions,
		const IGameFeaturesConfiguration& features);
	void WhenEnabled() override;
	void WhenDisabled() override;

	LocalizationId InteractionLabel() const override;
	// True for a closed arena, too, which then has its own label; `CanInteract` tells the two
	// cases apart.
	bool IsInteractable() const override { return true; }
	bool CanAutoStart() const override { return false; }
	bool CanInteract() const override;
	// Ignored, since the state follows the arena configuration.
	void SetInteractionState(bool) override {}
	const rooftop::ArenaId& Arena() const override { return ArenaId; }

	DESCRIBED(ArenaInteractableObject)

private:
	Flow<> Mark();
	bool IsPlayerNear() const;
	void SetMarked(bool isMarked);

	IBeaconService* _beacons = nullptr;
	const IArenaConfiguration* _arenas = nullptr;
	const IGameFeaturesConfiguration* _features = nullptr;
	IndicatorType _indicatorType = IndicatorType::None;
};

} // namespace rooftop
