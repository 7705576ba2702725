/*
 * Runs a conversation as a loop between the window and the conversation's data. After the window
 * is shown, the start responses are offered: none ends the talk, a single one is spoken at once,
 * and several become answer buttons. A spoken line is remembered, and when the window asks to go
 * on, its follow-up responses are offered in the same way. Leaving means showing the battle screen
 * through the navigator.
 */
#include "app/windows/battle/ConversationScreenViewMediator.h"

#include "engine/localisation/Localization.h"
#include "game/core/IAssetDatabase.h"
#include "game/interactions/IConversationService.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

ConversationScreenViewMediator::ConversationScreenViewMediator(IWindowModelsFactory& windows,
	IViewNavigationTrackingService& tracking, IUINavigator& navigator, const ConversationDatabaseConfig& conversations,
	const ConversationTypingConfig& typing, const IAssetDatabase& assets, const IConversationProvider& current,
	const IConversationInfoProvider& speakers)
	: WindowMediator("ConversationScreenViewMediator"_window, windows, tracking), _navigator(navigator),
	  _conversations(conversations), _assets(assets), _current(current), _speakers(speakers)
{
	Window.TypingDelay.Set(typing.TypingDelay);
	Window.WaitingTime.Set(typing.WaitingTime);
	// The button's number is its index in the list offered last. A number outside it makes at()
	// throw, which ends the talk.
	_listeners.push_back(Window.ClickShortAnswerButton.Subscribe(
		[this](int answer) { LeaveIfItFails([&] { Say(*_offered.at(answer)); }); }));
	_listeners.push_back(Window.RequestNextAction.Subscribe([this] { LeaveIfItFails([this] { GoOn(); }); }));
	_listeners.push_back(
		Localization::Current().LanguageChanged.Subscribe([this] { Window.ChangeLocalization.Execute(); }));
	// Whoever wins a mission in the middle of a talk gets the battle screen without the navigator.
	_listeners.push_back(windows.Build<BattleScreenViewModel>(true)->TryShow.Subscribe([this] {
		// The battle screen can be asked for at other times too, when there is no talk to leave.
		if (IsShown())
			Leave();
	}));
}

void ConversationScreenViewMediator::AfterShow()
{
	// Forgets the last line of an earlier talk, or Offer would take it for the line that the first
	// answers reply to.
	_said = nullptr;
	LeaveIfItFails([this] {
		_conversation = &_conversations.GetConversation(_current.CurrentConversationId());
		Offer(_conversation->GetUnitResponses(_conversation->StartResponses));
	});
}

// The player can't be left in a talk that doesn't go on.
template<class Step>
void ConversationScreenViewMediator::LeaveIfItFails(const Step& step)
{
	try
	{
		step();
	}
	catch (...)
	{
		// Leaves before it throws again, so the player is back in the battle screen while the
		// error still reaches the caller.
		Leave();
		throw;
	}
}

void ConversationScreenViewMediator::Leave() { _navigator.Show<BattleScreenViewModel>(); }

void ConversationScreenViewMediator::GoOn()
{
	if (_said)
		Offer(_conversation->GetUnitResponses(_said->NextResponseIds));
}

void ConversationScreenViewMediator::Offer(Responses responses)
{
	// The new list replaces the old one before anything else happens, so that clicks are looked up
	// among the answers now on screen.
	_offered = std::move(responses);
	Window.HideAnswerButtons.Execute();
	if (_offered.empty())
		return Leave();
	if (_offered.size() == 1)
		return Say(*_offered.front());
	for (int i = 0; const UnitResponse* answer : _offered)
		Window.SetShortAnswer.Execute({_assets.GetSprite(answer->ActionIcon), answer->ShortLineLocalizedString}, i++);
	// A line of the other side stays readable while the player picks an answer to it. His own last
	// line goes, and so does whatever stood there before the first line.
	if (!_said || _said->UnitType == UnitType::Player)
		Window.HideDialog.Execute();
}

void ConversationScreenViewMediator::Say(const UnitResponse& response)
{
	// Points at the response itself and not at a place in _offered, so it stays good when the next
	// Offer replaces that list.
	_said = &response;
	Window.HideAnswerButtons.Execute();
	Window.ShowDialog.Execute({
		.UnitName = _speakers.GetUnitName(response.UnitType, response.UnitId),
		.UnitMessage = response.LineLocalizedString,
		.IsPlayer = response.UnitType == UnitType::Player,
	});
}

} // namespace rooftop
