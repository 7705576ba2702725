/*
 * Shows the cells of the battle pass and turns taps on rewards into commands. SetState decides
 * what a reward cell shows, and CellClick answers a tap by the state the model has at that moment.
 * The bottom row puts its lock in front of both through overrides, so the base code serves either
 * row.
 */
#include "ui/progress/BattlePassScreenElementView.h"

#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/SceneObject.h"
#include "ui/texts/LocalizeExtensions.h"
#include "ui/widgets/Pulse.h"
#include "ui/widgets/Sparkle.h"
#include "ui/widgets/Tip.h"

namespace rooftop {

DESCRIBE_DERIVED(BattlePassScreenElementBaseView, ViewBase, CollectButton, RewardBg, RewardImage, RewardLabel,
	NewHeroLabel, CollectWrapper, CompleteWrapper, Tip, Sparkle, Pulse)
DESCRIBE_DERIVED(BattlePassScreenTopElementView, BattlePassScreenElementBaseView)
DESCRIBE_DERIVED(BattlePassScreenBottomElementView, BattlePassScreenElementBaseView, LockIcon)
DESCRIBE_DERIVED(BattlePassScreenMiddleElementView, ViewBase, DefaultWrapper, CompleteWrapper, DefaultLevel,
	CompleteLevel)

void BattlePassScreenElementBaseView::OnBind()
{
	Reward().ViewObject.Set(Object());
	OnClick(*CollectButton, [this] { CellClick(); });
}

void BattlePassScreenElementBaseView::SetState(BattlePassElementState state)
{
	// The lock is read only when the state is set, so it has to be known by then. A locked cell in
	// the state AvailableForCollect shows neither wrapper and doesn't pulse.
	const bool isReady = state == BattlePassElementState::AvailableForCollect && !IsLocked();
	// Stopped for every state, or a cell that is no longer ready would go on pulsing.
	Pulse->Stop();
	SetShown(CollectWrapper, isReady);
	SetShown(CompleteWrapper, state == BattlePassElementState::Collected);
	if (!isReady)
		return;
	Sparkle->Play();
	Pulse->Play();
}

void BattlePassScreenElementBaseView::SetRewardScale(float scale)
{
	RewardImage->Object().SetLocalScale(Vector3::One * scale);
}

void BattlePassScreenElementBaseView::SetRewardLabel(const LocalizationId& term)
{
	// The amount is read at this moment; changing RewardAmount alone doesn't renew the text.
	LocalizeExtensions::SetTermWithAmount(*RewardLabel, term, Reward().RewardAmount.Value());
}

void BattlePassScreenElementBaseView::CellClick()
{
	if (Reward().State.Value() == BattlePassElementState::AvailableForCollect)
	{
		Reward().ObtainReward.Execute(Reward());
		Pulse->Stop();
	}
	// The state is read afresh because handlers of ObtainReward may have changed it. A cell that
	// is None, Locked or Collected gives no reaction.
	if (Reward().State.Value() != BattlePassElementState::UnavailableForCollect)
		return;
	Reward().TapOnUnavailableForCollectSlotReaction.Execute(Reward());
	Tip->Show();
}

void BattlePassScreenBottomElementView::CellClick()
{
	// The lock outranks the state: a locked cell shows its tip even if the level was reached, and
	// ObtainReward isn't executed.
	if (!IsLocked())
		return BattlePassScreenElementBaseView::CellClick();
	ViewModel()->TapWithoutPremiumReaction.Execute(*ViewModel());
	Tip->Show();
}

void BattlePassScreenMiddleElementView::SetIsComplete(bool isComplete)
{
	CompleteWrapper->SetActive(isComplete);
	DefaultWrapper->SetActive(!isComplete);
}

void BattlePassScreenMiddleElementView::SetLevel(int level)
{
	// Both labels get the number, so SetIsComplete can swap the wrappers without knowing the
	// level.
	DefaultLevel->SetNumber(level);
	CompleteLevel->SetNumber(level);
}

} // namespace rooftop
