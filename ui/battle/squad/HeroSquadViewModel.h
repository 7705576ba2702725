#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"

namespace rooftop {

struct HealthBarConfiguration;
class SceneObject;

// The gesture that asked for another hero.
enum class HeroSquadMemberSelectType
{
	Tap = 0,
	Scroll = 1,
};

// One hero of the spinner.
struct HeroSquadMemberSpinnerViewModel : ComponentViewModelBase
{
	enum class HeroSquadMemberState
	{
		Selected = 0, // is being played
		Active = 1,
	};

	Property<SpriteAssetId> Icon;
	Property<HeroSquadMemberState> State;
	Property<LocalizationId> Name;
	Property<std::shared_ptr<const rooftop::HealthBarConfiguration>> HealthBarConfiguration;
	Property<float> Health;                // 0 to 1
	NotifyCommand<std::shared_ptr<HeroSquadMemberSpinnerViewModel>, HeroSquadMemberSelectType> TrySelect;
	Ref<SceneObject> TutorialTargetObject; // where he stands, set by the view

	SHOWN_WITH(ComponentViewModelBase, (Icon, CharacterIcon), State, (Name, NameLabel), HealthBarConfiguration, Health)
};

// The spinner in which the player switches heroes. The same hero may stand there several times.
struct HeroSquadViewModel : ComponentViewModelBase
{
	Collection<std::shared_ptr<HeroSquadMemberSpinnerViewModel>> SpinnerMembers;
	Property<bool> CanSelectNewMember;
	Property<bool> IsSpinnerSelectorOn;            // whether the spinner is there at all
	ActionCommand UpdateCanSelectNewMember;        // the view is about to read `CanSelectNewMember`
	NotifyCommand<std::shared_ptr<HeroSquadMemberSpinnerViewModel>> ScrollTo;
	ActionCommand OnSpinnerDragBegin;
	ActionCommand OnSpinnerDragEnd;
	ActionCommand OnUpdateView;                    // another hero has come to the middle

	SHOWN_WITH(ComponentViewModelBase, (SpinnerMembers, Member), IsSpinnerSelectorOn, ScrollTo)
};

} // namespace rooftop
