#pragma once

#include "engine/flow/Flow.h"
#include "engine/flow/Task.h"
#include "engine/scene/Component.h"
#include "metagame/config/settings/TextNotificationConfig.h"

namespace rooftop {

class IGameFeaturesConfiguration;
class IUnit;
class SignalBus;

// Tells the player something when he comes into its trigger, but not again and again.
class InteractionHintObject final : public Component
{
public:
	TextNotificationConfig NotificationConfig;

	void Construct(SignalBus& signals, const IGameFeaturesConfiguration& features);
	void WhenTriggerEntered(Collider& visitor) override;

	DESCRIBED(InteractionHintObject)

private:
	Flow<> ShowNotification(Ref<IUnit> player);

	SignalBus* _signals = nullptr;
	Task<> _showNotification;
};

} // namespace rooftop
