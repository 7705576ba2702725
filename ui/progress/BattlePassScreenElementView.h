/*
 * Declares the cells of the battle pass screen: two kinds of reward cell on a common base, and a
 * level mark that stands apart from them. The base does the showing and clicking for both rows and
 * reaches the model through Reward(). The derived classes name the exact model type, and the
 * bottom one also changes how locking and taps work.
 */
#pragma once

#include "engine/canvas/Image.h"
#include "ui/core/View.h"
#include "ui/progress/BattlePassScreenModel.h"

namespace rooftop {

class Label;
class LocalizedLabel;
class Pulse;
class Sparkle;
class Tip;

// A reward of the battle pass, from either row.
class BattlePassScreenElementBaseView : public ViewBase
{
public:
	Ref<Button> CollectButton;
	Ref<Image> RewardBg;
	Ref<Image> RewardImage;
	Ref<LocalizedLabel> RewardLabel;
	Ref<SceneObject> NewHeroLabel;
	List<Ref<SceneObject>> CollectWrapper = Empty;  // shown while the reward can be collected
	List<Ref<SceneObject>> CompleteWrapper = Empty; // shown once the reward was collected
	// The type needs its namespace here because the field hides the type of the same name.
	Ref<rooftop::Tip> Tip;                          // why it can't be had yet
	Ref<rooftop::Sparkle> Sparkle;
	Ref<rooftop::Pulse> Pulse;

	void SetState(BattlePassElementState state);
	void SetRewardScale(float scale);
	void SetRewardLabel(const LocalizationId& term);

	DESCRIBED(BattlePassScreenElementBaseView)

protected:
	void OnBind() override;
	// A row that returns true keeps SetState from showing a reward as ready to collect.
	virtual bool IsLocked() const { return false; }
	// The click handler calls this virtually, so a row's override sees the tap before the base
	// does.
	virtual void CellClick();

private:
	// Needs a bound view model that derives from BattlePassScreenElementBaseModel, since
	// static_cast doesn't check the type.
	BattlePassScreenElementBaseModel& Reward() const
	{
		return static_cast<BattlePassScreenElementBaseModel&>(*_viewModel);
	}
};

// Keeps the base's IsLocked, so its rewards depend on the state alone.
class BattlePassScreenTopElementView
	: public View<BattlePassScreenTopElementView, BattlePassScreenTopElementModel, BattlePassScreenElementBaseView>
{
	DESCRIBED(BattlePassScreenTopElementView)
};

class BattlePassScreenBottomElementView : public View<BattlePassScreenBottomElementView,
	BattlePassScreenBottomElementModel, BattlePassScreenElementBaseView>
{
public:
	Ref<SceneObject> LockIcon;

	DESCRIBED(BattlePassScreenBottomElementView)

protected:
	bool IsLocked() const override { return ViewModel()->IsLocked.Value(); }
	void CellClick() override;
};

class BattlePassScreenMiddleElementView
	: public View<BattlePassScreenMiddleElementView, BattlePassScreenMiddleElementModel>
{
public:
	Ref<SceneObject> DefaultWrapper;
	Ref<SceneObject> CompleteWrapper;
	Ref<Label> DefaultLevel;
	Ref<Label> CompleteLevel;

	void SetIsComplete(bool isComplete);
	void SetLevel(int level);

	DESCRIBED(BattlePassScreenMiddleElementView)
};

} // namespace rooftop
