#pragma once

#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "game/core/ISceneTenant.h"
#include "game/interactions/IInteractableObjectIndicatorsService.h"

#include <array>
#include <unordered_map>
#include <vector>

namespace rooftop {

class BubbleWorldSpaceIndicator;
class IGameObjectFactory;
class SignalBus;
struct InteractableObjectSettings;

// Whatever a mission puts into the world has a bubble as long as it is there. A bubble that isn't needed waits for the
// next one.
class InteractableObjectIndicatorsService final : public IInteractableObjectIndicatorsService, public ISceneTenant
{
public:
	InteractableObjectIndicatorsService(
		SignalBus& signals, IGameObjectFactory& objects, const InteractableObjectSettings& settings);

	void SpawnBubbleIndicator(IInteractableObject& object) override;
	void DestroyBubbleIndicator(IInteractableObject& object) override;
	void SetActiveBubbleIndicator(IInteractableObject& object, bool isInteractable) override;
	void DestroyAll() override;
	void LeaveScene() override { DestroyAll(); }

private:
	using Bubble = Ref<BubbleWorldSpaceIndicator>;

	Bubble Take();
	void Return(const Bubble& bubble);

	IGameObjectFactory& _objects;
	const InteractableObjectSettings& _settings;
	std::unordered_map<const IInteractableObject*, Bubble> _shown;
	std::vector<Bubble> _idle;
	std::array<Subscription, 3> _listeners;
};

} // namespace rooftop
