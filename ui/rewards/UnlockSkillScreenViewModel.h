/*
 * Carries the icon, name and video that announce a skill. The first two reach the view's setters
 * of the same names, and the clip goes to its VideoPlayer.
 */
#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ScreenViewModelBase.h"

namespace rooftop {

struct VideoClip;

// A skill that was unlocked.
struct UnlockSkillScreenViewModel : ScreenViewModelBase
{
	Property<rooftop::SkillId> SkillId;
	Property<SpriteAssetId> SkillIcon;
	Property<LocalizationId> SkillName;
	// Shared ownership keeps the clip alive while this property holds it.
	Property<std::shared_ptr<const VideoClip>> SkillClip;
	ActionCommand Close;

	SHOWN_WITH(ScreenViewModelBase, SkillIcon, SkillName, (SkillClip, VideoPlayer))
};

} // namespace rooftop
