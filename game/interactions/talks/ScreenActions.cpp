/*
 * Steps of a talk that work on the screen: they run a conversation, hide or show the windows of
 * play, and fade the picture. Invoke is the normal course. GiveBack brings back the windows or the
 * picture without waiting, and does so only for an action set to restore them, not for one that
 * hides or darkens.
 */
#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/interactions/IConversationService.h"
#include "game/interactions/IInteractionAction.h"
#include "game/interactions/talks/PlayerOf.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitMovement.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/bars/HealthBarSetPopupViewModel.h"
#include "ui/battle/cash/LootBoxPopupViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/battle/marks/InteractionsPopupViewModel.h"
#include "ui/battle/marks/TutorialPopupViewModel.h"
#include "ui/battle/messages/CombatMessagesViewModel.h"
#include "ui/battle/missions/DeliveryProgressViewModel.h"
#include "ui/battle/missions/MissionsJournalPopupViewModel.h"
#include "ui/battle/talks/DialoguePopupViewModel.h"
#include "ui/battle/vignettes/CinematicFadePopupModel.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

struct ShowConversationAction final : IInteractionAction
{
	ConversationId BaseConversationId;
	ConversationId HasAcceptedMissionConversationId; // in the middle of a side mission, if there is one

	void Construct(IConversationService& conversations, ISideMissionInfoProvider& sideMissions)
	{
		_conversations = &conversations;
		_sideMissions = &sideMissions;
	}

	Flow<> Invoke(CancellationToken) override
	{
		// Both must be true: a side mission is under way and the second id is filled in. With the
		// mission but no second id, the base talk is shown.
		const bool isOther = _sideMissions->CurrentMissionInfo() && !HasAcceptedMissionConversationId.IsMissingOrEmpty();
		// Passes on the service's own flow, so this step lasts until the conversation screen
		// hides.
		return _conversations->ShowConversation(isOther ? HasAcceptedMissionConversationId : BaseConversationId);
	}

	DESCRIBED(ShowConversationAction)

private:
	IConversationService* _conversations = nullptr;
	ISideMissionInfoProvider* _sideMissions = nullptr;
};
DESCRIBE_DERIVED(ShowConversationAction, IInteractionAction, BaseConversationId, HasAcceptedMissionConversationId)

// Hides the windows of play and stops the hero, or brings all of that back.
struct SetActiveUi final : IInteractionAction
{
	bool ActivateUI = false;

	void Construct(IPlayerProvider& players, IWindowProvider& windows, IViewNavigationTrackingService& shown)
	{
		_players = &players;
		_windows = &windows;
		_shown = &shown;
	}

	// A window that has just opened stops the game: nothing fades over it, and the talk begins behind it.
	Flow<> Invoke(CancellationToken cancellation) override
	{
		// Only hiding waits for the battle screen or the talk to be in front.
		if (!ActivateUI)
			co_await UpdatesUntil([this] { return HasScreen(); }, std::move(cancellation));
		// Looked up after the wait, since the hero may have changed or gone by then.
		IUnit& player = PlayerOf(*_players);
		// The normal end and a talk cut short go through the same code and leave the same state.
		if (ActivateUI)
			GiveBack();
		else
		{
			// The flag holds back further movement input, while StopMove below ends a move already
			// under way.
			player.State().SetDisableMovementInput(true);
			SetWindows();
			player.Movement().StopMove();
		}
		co_await NextUpdate();
	}

	// If another window has the screen, whatever leads back from it shows the windows of play.
	void GiveBack() override
	{
		if (!ActivateUI)
			return;
		// Comes before the test of the screen: the hero gets his movement back even if another
		// window is in front, and a missing hero is no error here.
		if (IUnit* player = _players->Player())
			player->State().SetDisableMovementInput(false);
		if (HasScreen())
			SetWindows();
	}

	DESCRIBED(SetActiveUi)

private:
	bool HasScreen() const { return _shown->IsCurrentViewBattleScreen() || _shown->IsCurrentViewTalk(); }

	void SetWindows()
	{
		// One list serves both directions, so a window hidden for a talk is also shown again. A
		// new window of play that should vanish during talks has to be added here.
		static constexpr const WindowKind* windows[] = {&WindowKindOf<BattleScreenViewModel>,
			&WindowKindOf<CombatMessagesViewModel>, &WindowKindOf<DialoguePopupViewModel>,
			&WindowKindOf<MissionsJournalPopupViewModel>, &WindowKindOf<InputPopupViewModel>,
			&WindowKindOf<LootBoxPopupViewModel>, &WindowKindOf<InteractionsPopupViewModel>,
			&WindowKindOf<HealthBarSetPopupViewModel>, &WindowKindOf<TutorialPopupViewModel>,
			&WindowKindOf<IndicatorsPopupViewModel>, &WindowKindOf<DeliveryProgressViewModel>};
		// The if below only names the window; the choice hangs on ActivateUI alone.
		for (const WindowKind* kind : windows)
			if (const auto window = _windows->GetWindow(*kind, true); ActivateUI)
				window->TryShow.Execute();
			else
				window->Hide.Execute();
	}

	IPlayerProvider* _players = nullptr;
	IWindowProvider* _windows = nullptr;
	IViewNavigationTrackingService* _shown = nullptr;
};
DESCRIBE_DERIVED(SetActiveUi, IInteractionAction, ActivateUI)

// The picture fades to black, or back.
struct SetActiveFadeScreenAction final : IInteractionAction
{
	bool Show = false;
	float Duration = 0; // seconds

	void Construct(IWindowProvider& windows) { _windows = &windows; }

	Flow<> Invoke(CancellationToken cancellation) override
	{
		const auto fade = _windows->GetPopup<CinematicFadePopupModel>(true);
		// To darken, the popup is opened first and then made visible. To lighten, it is only made
		// invisible and not told to hide.
		if (Show)
		{
			fade->TryShow.Execute();
			fade->MakeVisible.Execute();
		}
		else
			fade->MakeInvisible.Execute();
		// Duration is how long the talk waits here; it isn't passed to the popup, so it doesn't
		// set the pace of the fade.
		co_await Delay(Duration, cancellation);
	}

	void GiveBack() override
	{
		// Clears the black at once, without waiting for Duration.
		if (!Show)
			_windows->GetPopup<CinematicFadePopupModel>(true)->MakeInvisible.Execute();
	}

	DESCRIBED(SetActiveFadeScreenAction)

private:
	IWindowProvider* _windows = nullptr;
};
DESCRIBE_DERIVED(SetActiveFadeScreenAction, IInteractionAction, Show, Duration)

} // namespace rooftop
