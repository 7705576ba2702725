/*
 * Fills the window that ends an arena mission and passes on what the player chooses there.
 * `OnShow` reads the arena once and hands the same `ArenaSet` to `ShowProgress` and `ShowReward`,
 * so both halves of the window agree. `ShowReward` sets what every kind of content has, and
 * `ShowResource` then refines it for resources. A button leads to `Choose`, which closes the
 * window and tells the game.
 */
#include "app/windows/battle/ArenaMissionCompleteViewMediator.h"

#include "base/events/SignalBus.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/MissionAnalyticSignals.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/info/IArenaViewInfo.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "ui/widgets/ContentItemViewModel.h"
#include "ui/widgets/ResourcesViewSettings.h"

namespace rooftop {

void ArenaMissionCompleteViewMediator::OnShow()
{
	// Both buttons are heard through `WhileShown`, so showing the window again doesn't pile up
	// subscriptions that would each tell the choice.
	WhileShown(Window.Continue.Subscribe([this] { Choose(ArenaMissionCompleteOption::NextLevel); }));
	WhileShown(Window.Exit.Subscribe([this] { Choose(ArenaMissionCompleteOption::Leave); }));
	const ArenaSet arena = _arenas.Get();
	ShowProgress(arena);
	ShowReward(arena);
	_signals.Tell(StopInGameTrackingSignal{});
}

void ArenaMissionCompleteViewMediator::Choose(ArenaMissionCompleteOption option)
{
	// Hiding comes first: the base class then drops both button subscriptions, so a further click
	// can't tell a second choice for the same showing.
	Window.Hide.Execute();
	_signals.Tell(ArenaMissionCompleteOptionSelectedSignal{option});
}

// Once the player has all that is on the bar, the window only counts missions.
void ArenaMissionCompleteViewMediator::ShowProgress(const ArenaSet& arena)
{
	const IArenaViewInfo& view = arena.ViewInfo();
	const int level = arena.CompletedMissionsCount();
	// The view model outlives a single showing. Without clearing, the rewards added below would
	// stand behind those of the last mission.
	Window.Clear.Execute();
	Window.Items.Clear();
	Window.ArenaMissionsProgressBarCount = view.ProgressBarCount;
	Window.MainColor.Set(view.MainColor);
	Window.SliderFillGradient.Set(view.SliderFillGradient);
	Window.ProgressLabel.Set(view.ProgressLabel);
	Window.IsLeaveButtonEnabled.Set(level >= _settings.LeaveButtonArenaLevelRequired());

	const IArenaContentItemViewInfo& next = arena.CurrentContentItemViewInfo();
	const bool isOwned = _contents.HasUniqueContent(*next.Content);
	// The flag stays false at the very level that brings the content: with `LevelRequired` 10 and
	// the content owned, level 10 gives false and level 11 gives true.
	Window.SetMissionCountText.Execute(level, isOwned && level != next.LevelRequired);
	for (const IArenaContentItemViewInfo& reward : view.ContentItemView)
	{
		const auto item = std::make_shared<ArenaContentViewModel>();
		item->LevelRequired = reward.LevelRequired;
		item->IconScale = reward.IconScale;
		item->ContentIcon.Set(reward.ContentItemIcon);
		// A reward counts as collected by the level alone, whether or not the player owns its
		// content: at level 5, those for 3 and 5 are collected and one for 8 isn't.
		item->IsCollected.Set(level >= reward.LevelRequired);
		item->IsFlip.Set(reward.IsFlip);
		item->IconOffset.Set(reward.IconOffset);
		item->ZRotationAngle.Set(reward.ZRotationAngle);
		Window.Items.Add(item);
	}
}

void ArenaMissionCompleteViewMediator::ShowReward(const ArenaSet& arena)
{
	const Contents rewards = arena.CurrentRewards();
	const std::shared_ptr<ContentItemViewModel> item = _items.CreateItemViewModel(*rewards.at(0));
	Window.RewardAmount.Set(item->Amount.Value());
	Window.RewardSprite.Set(item->IconSprite.Value());
	// Other kinds of content keep the amount and sprite of their item view model.
	if (const auto* content = dynamic_cast<const ResourceContent*>(rewards[0].get()))
		ShowResource(*content->Resource, arena);
}

void ArenaMissionCompleteViewMediator::ShowResource(const IResource& resource, const ArenaSet& arena)
{
	// Replaces the sprite that `ShowReward` has just set, so it has to run after that. With a
	// `ProgressBarCount` of 10, 10 completed missions still take the arena's own sprite, and 11
	// keep the general one.
	if (arena.CompletedMissionsCount() <= arena.ViewInfo().ProgressBarCount)
		Window.RewardSprite.Set(arena.GetResourceSpriteId(resource));
	if (const auto texts = _resources.GetLocalization(resource))
	{
		Window.RewardLabel.SetAndTell(texts->ResourceLabel); // the same text names another amount
		Window.RewardDescription.SetAndTell(texts->ResourceDescription);
	}
}

} // namespace rooftop
