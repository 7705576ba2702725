#pragma once

#include "base/Errors.h"
#include "base/events/Event.h"

namespace rooftop {

// What one notification tells the player. Each kind has a mediator of its own.
struct INotificationPayload
{
	virtual ~INotificationPayload() = default;
};

// Stands between the game and one short notification over the screen of play. It serves once.
class INotificationMediator
{
public:
	virtual ~INotificationMediator() = default;

	// It has gone, and its view is free for the next one. Whoever owns the mediator keeps it until `Hide` has returned.
	Event<INotificationMediator&> OnNotificationHidden;

	virtual void SetPayload(const INotificationPayload& payload) = 0; // once, before it shows
	virtual void Show() = 0;
	virtual void Hide() = 0; // at once, also in the middle

protected:
	template<class Payload>
	static const Payload& PayloadAs(const INotificationPayload& payload)
	{
		if (auto* known = dynamic_cast<const Payload*>(&payload))
			return *known;
		throw ArgumentException("Invalid payload type", "payload");
	}
};

} // namespace rooftop
