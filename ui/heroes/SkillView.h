#pragma once

#include "ui/core/View.h"
#include "base/maths/Color.h"
#include "ui/heroes/SkillTreeViewModel.h"

namespace rooftop {

class AnimationPlayer;
class Image;
class Label;
class SkillIconView;

// A cell of the skill tree. It comes from a pool and may stand for another skill after each redraw.
class SkillView : public View<SkillView, SkillViewModel>
{
public:
	Ref<SceneObject> ActiveSkillFrame;
	Ref<SceneObject> ActiveSkillFrameBig;    // that of a skill which the player has
	Ref<rooftop::Button> Button;
	Ref<Image> SkillBackgroundFx;            // fills while the skill is bought
	Ref<AnimationPlayer> SkillLevelUpAnimation;
	Ref<SceneObject> SkillUpgradeIndicator;
	Ref<rooftop::SkillIconView> SkillIconView;
	Ref<SceneObject> LevelTransform;
	Ref<Label> LevelText;
	Color UnavailableSkillLinkColor;
	Color AvailableSkillLinkColor;

	// A line that begins here has the colour of this skill.
	void AddSkillLink(Image& link);

	// Plays on real time.
	void PlayLevelUpAnimation();

	void SetLevel(int level);
	void SetIsSelected(bool isSelected);
	void SetIsMaxLevel(bool isMaxLevel);

	void WhenEnabled() override;

	DESCRIBED(SkillView)

protected:
	void OnBind() override;
	void OnUnbind() override { _links.clear(); }

private:
	std::vector<Ref<Image>> _links;
};

} // namespace rooftop
