#pragma once

#include "base/maths/Color.h"
#include "engine/tween/Sequence.h"
#include "ui/battle/input/SkillInputViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Image;

// Marks on a skill button that another skill improves this one. The mark pulses while that other skill is ready.
class ImprovementPanel : public View<ImprovementPanel, SkillImprovementViewModel>
{
public:
	Ref<Image> Background;
	Ref<Image> Icon;
	Ref<SceneObject> Circle;
	Ref<Image> CircleAnim;
	Color InactiveIconColor = {1, 1, 1, 1}; // while the other skill is ready
	Color ActiveIconColor = {1, 1, 1, 1};
	Color InactiveBgColor = {1, 1, 1, 1};
	Color ActiveBgColor = {1, 1, 1, 1};

	void SetIsActive(bool isActive);
	void Disable();

	DESCRIBED(ImprovementPanel)

protected:
	void OnBind() override;

private:
	void Pulse();

	Sequence _pulse;
};

} // namespace rooftop
