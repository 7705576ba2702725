/*
 * Declares the service that both runs a talk and tells which one it is. The navigator and the
 * windows must outlive it.
 */
#pragma once

#include "game/interactions/IConversationService.h"

namespace rooftop {

class IUINavigator;
class IWindowProvider;

class ConversationService final : public IConversationService, public IConversationProvider
{
public:
	ConversationService(IUINavigator& navigator, IWindowProvider& windows) : _navigator(navigator), _windows(windows) {}

	Flow<> ShowConversation(ConversationId id) override;
	ConversationId CurrentConversationId() const override { return _current; }

private:
	IUINavigator& _navigator;
	IWindowProvider& _windows;
	// Stays after the talk ends, until the next one replaces it.
	ConversationId _current;
};

} // namespace rooftop
