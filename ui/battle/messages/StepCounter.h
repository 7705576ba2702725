#pragma once

#include "engine/scene/Component.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

class AnimationPlayer;
class CanvasGroup;
class Label;

// A row of marks that light up one after another, from the last one on, and a label that swells with every new text.
class StepCounter : public Component
{
public:
	List<Ref<AnimationPlayer>> Items; // each with a CanvasGroup
	Ref<rooftop::Label> Label;
	Ref<CanvasGroup> Panel;           // of the whole
	float ScaleDelay = 0.25f;         // seconds before the label grows
	float ScaleTime = 0;              // that it grows, and shrinks again
	float ScaleMultiplier = 1;
	std::string ShowItemAnimationName = "HitDamage_Show";
	std::string HideItemAnimationName = "HitDamage_Hide";

	void SetItemsCount(int count);
	void ShowItem(int index); // 0 is the first; nothing happens where there is none
	void HideItems();
	void ChangeText(std::string text);
	void Hide();

	void WhenCreated() override;

	DESCRIBED(StepCounter)

private:
	Flow<> Swell(std::string text);

	CoroutineContainer _swelling; // goes on while the window is hidden
};

} // namespace rooftop
