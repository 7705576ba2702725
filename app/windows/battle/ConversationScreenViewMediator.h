/*
 * Declares the mediator of the conversation window together with the state of the running talk:
 * the conversation, the responses on offer and the last line. This state is renewed each time the
 * window is shown, while the subscriptions are made once in the constructor.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "game/interactions/ConversationConfig.h"
#include "ui/battle/talks/ConversationScreenViewModel.h"

namespace rooftop {

class IAssetDatabase;
class IConversationInfoProvider;
class IConversationProvider;
class IUINavigator;

// Leads through a talk, line by line and answer by answer, and back to play.
class ConversationScreenViewMediator final : public WindowMediator<ConversationScreenViewModel>
{
public:
	ConversationScreenViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IUINavigator& navigator, const ConversationDatabaseConfig& conversations, const ConversationTypingConfig& typing,
		const IAssetDatabase& assets, const IConversationProvider& current, const IConversationInfoProvider& speakers);

private:
	using Responses = std::vector<const UnitResponse*>;

	void AfterShow() override;

	void GoOn();
	void Offer(Responses responses);
	void Say(const UnitResponse& response);
	void Leave();

	// Wraps the steps that the window sets off, so that an exception in one of them closes the
	// talk.
	template<class Step>
	void LeaveIfItFails(const Step& step);

	IUINavigator& _navigator;
	const ConversationDatabaseConfig& _conversations;
	const IAssetDatabase& _assets;
	const IConversationProvider& _current;
	const IConversationInfoProvider& _speakers;
	// Null until the window is first shown. GoOn reads it only once a line has been said, which
	// can't happen before it is set.
	const Conversation* _conversation = nullptr;
	Responses _offered;
	const UnitResponse* _said = nullptr; // the last line; null before the first one
	std::vector<Subscription> _listeners;
};

} // namespace rooftop
