#pragma once

#include "ui/battle/arena/ArenaMissionCompleteViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Image;

// A reward along the bar of the arena.
class ArenaContentView : public View<ArenaContentView, ArenaContentViewModel>
{
public:
	Ref<Image> ContentIcon;
	List<Ref<SceneObject>> CollectedIndicators;

	void SetFlip(bool isFlip);
	void SetIconOffset(Vector2 offset);
	void SetZRotationAngle(float degrees); // as the player sees it, whatever it stands in

	DESCRIBED(ArenaContentView)
};

} // namespace rooftop
