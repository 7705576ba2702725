/*
 * A relay between combat code and whoever shows its messages: each message goes straight to the
 * subscribers of one event, and none is stored.
 */
#pragma once

#include "game/combat/ICombatMessagesReceiver.h"

namespace rooftop {

struct CombatMessagesViewSettings;

class CombatMessagesReceiver final : public ICombatMessagesReceiver
{
public:
	explicit CombatMessagesReceiver(const CombatMessagesViewSettings& settings) : _settings(settings) {}

	const Event<CombatMessageData>& OnMessageReceived() const override { return _messageReceived; }
	void BuildMessage(IUnit& handler, CombatMessageType type, int value, IUnit* sender) override;
	void BuildMessage(
		IUnit& handler, std::span<const DamageAttribute> damageAttributes, int value, IUnit* sender) override;

	// Passes on a message that was built elsewhere.
	void PushMessage(const CombatMessageData& message) { _messageReceived.Tell(message); }

private:
	// Held by reference, so the settings have to outlive the receiver. They are needed only for
	// messages built from damage attributes.
	const CombatMessagesViewSettings& _settings;
	Event<CombatMessageData> _messageReceived;
};

} // namespace rooftop
