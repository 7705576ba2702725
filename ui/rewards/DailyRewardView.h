#pragma once

#include "engine/canvas/Image.h"
#include "engine/localisation/LocalizedString.h"
#include "ui/core/View.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"

namespace rooftop {

class Countdown;
class Film;
class LocalizedLabel;

// One day of the calendar.
class DailyRewardView : public View<DailyRewardView, DailyRewardViewModel>
{
public:
	Ref<Image> RewardBg;
	Ref<Image> RewardImage;
	Ref<Button> CollectBtn;                               // the whole cell
	Ref<SceneObject> FreeLabel;
	Ref<LocalizedLabel> RewardLabel;
	Ref<Film> VideoPlayer;                                // previews a skill
	Ref<LocalizedLabel> DayLabel;
	LocalizedString DayLabelString;                       // takes the day
	Ref<SceneObject> CompleteWrapper;
	Ref<SceneObject> HighlightWrapper;
	List<Ref<SceneObject>> AvailableForCollectObjects = Empty;
	Ref<rooftop::CanvasGroup> Tip;                        // tells how long the reward still takes
	Ref<LocalizedLabel> TipLabel;
	LocalizedString TipLabelString;                       // takes hours and minutes
	Ref<SceneObject> HeroLabel;
	Ref<Image> HighlightedBorder;
	Ref<rooftop::Countdown> Countdown;

	void SetRewardState(DailyRewardState state);
	void SetDay(int day);
	void SetRewardLabel(const LocalizationId& term);
	void StartTimer();
	void TryPlayClip();

	DESCRIBED(DailyRewardView)

protected:
	void OnBind() override;

private:
	bool IsCurrentDay() const;
	void ShowTimeLeft();
};

} // namespace rooftop
