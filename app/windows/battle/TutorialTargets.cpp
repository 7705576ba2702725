/*
 * Finds the object on screen that a tutorial step points at. FindObject picks a view model by the
 * step's tag and searches it with the step's parameter, read as an id, a number or a starting
 * place; other tags are looked up among the tutorial objects. Whatever can't be found comes back
 * as null. CheckParameters reads the same parameters while content is checked, so a change in how
 * one of them is read has to be made in both.
 */
#include "app/windows/battle/TutorialTargets.h"

#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "base/text/NearestName.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/SceneObject.h"
#include "game/interactions/TutorialConfiguration.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/progress/DistrictProgressionViewModel.h"
#include "ui/tutorials/ITutorialObjects.h"
#include "ui/tutorials/TutorialTargetObjectView.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace rooftop {

namespace {

// The whole text has to be a number: "12" gives 12, while "12a", " 12", an empty text or a number
// too large for an int give nothing.
std::optional<int> NumberIn(std::string_view text)
{
	int number = 0;
	const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
	return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}

// The object of the first item for which the condition holds.
template<class Items, class Condition>
SceneObject* ObjectOfFirst(const Items& items, Condition condition)
{
	// The first match decides: if it has no view object, later items aren't tried.
	const auto item = std::ranges::find_if(items, [&](const auto& one) { return condition(*one); });
	return item == std::ranges::end(items) ? nullptr : (*item)->ViewObject.Value().Get();
}

SceneObject* FindSkill(const SkillTreeViewModel& tree, std::string_view skill)
{
	for (const auto& row : tree.Skills)
		if (auto* found = ObjectOfFirst(row, [&](const auto& cell) { return cell.SkillId.Value().View() == skill; }))
			return found;
	return nullptr;
}

SceneObject* FindSkill(const SkillsScreenViewModel& screen, std::string_view skill)
{
	// The character's own tree goes first, so an id that stands in both trees leads there.
	SceneObject* found = FindSkill(screen.CharacterSkillTreeViewModel, skill);
	return found ? found : FindSkill(screen.GadgetSelectViewModel.GadgetUpgradeViewModel.SkillTreeViewModel, skill);
}

// The hero of this name, or the first whom the player has, counted from this place on.
SceneObject* FindHero(const SkillsScreenViewModel& screen, std::string_view asked)
{
	const auto& heroes = screen.CharacterSelectViewModel.Characters;
	// A parameter that reads as a number is taken as a place counted from zero, not as an id. "2"
	// starts at the third hero and takes the first from there on whose button type is Obtain or
	// Dead.
	const std::optional<int> first = NumberIn(asked);
	if (!first)
		return ObjectOfFirst(heroes, [&](const auto& hero) { return hero.CharacterId.Value().View() == asked; });
	// Keeps the start of the range below inside the list. A place equal to the count is refused as
	// well.
	if (*first < 0 || *first >= heroes.Count())
		return nullptr;
	return ObjectOfFirst(std::ranges::subrange(heroes.begin() + *first, heroes.end()), [](const auto& hero) {
		const CharacterSelectButtonType type = hero.ButtonType.Value();
		return type == CharacterSelectButtonType::Obtain || type == CharacterSelectButtonType::Dead;
	});
}

SceneObject* FindGadget(const SkillsScreenViewModel& screen, std::string_view gadget)
{
	for (const auto& family : screen.GadgetSelectViewModel.GadgetFamilySelectViewModel)
		if (auto* found = ObjectOfFirst(
				family->Gadgets, [&](const auto& button) { return button.GadgetId.Value().View() == gadget; }))
			return found;
	return nullptr;
}

// Another hero than the one who is played, of those whom the spinner shows.
SceneObject* FindOtherMember(const BattleScreenViewModel& screen)
{
	using State = HeroSquadMemberSpinnerViewModel::HeroSquadMemberState;
	// Members whose place is empty or inactive in the scene are passed over, so the arrow isn't
	// sent to something hidden.
	for (const auto& member : screen.HeroSquadViewModel.SpinnerMembers)
		if (const Ref<SceneObject>& place = member->TutorialTargetObject;
			member->State.Value() != State::Selected && place && place->IsActiveInHierarchy())
			return place.Get();
	return nullptr;
}

SceneObject* FindObject(const TutorialStep& step, const ITutorialObjects& objects, IWindowModelsFactory& windows)
{
	const std::string& asked = step.StringParameter;
	const std::optional<int> number = NumberIn(asked);
	// Wrapped in functions so that a model is built only for a tag that needs it.
	const auto heroes = [&] { return windows.Build<SkillsScreenViewModel>(true); };
	const auto districts = [&] { return windows.Build<DistrictProgressionViewModel>(true); };
	using enum TutorialTargetObjectTag;
	switch (step.HighlightObject)
	{
		case SkillSlot: return FindSkill(*heroes(), asked);
		case HeroSlot: return FindHero(*heroes(), asked);
		case GadgetSlot: return FindGadget(*heroes(), asked);
		// This tag ignores the parameter.
		case SkinSlot:
			return ObjectOfFirst(heroes()->SkinsSelectViewModel.Skins,
				[](const auto& skin) { return skin.CanObtainSkinWithGoal.Value(); });
		// An empty optional equals no level, so a parameter that isn't a number finds nothing.
		case ProgressionReward:
			return ObjectOfFirst(districts()->RewardsViewModel.Items,
				[&](const auto& reward) { return reward.RewardLevel.Value() == number; });
		case ProgressionHeaderButton:
			return ObjectOfFirst(districts()->HeaderButtonsViewModel.Items,
				[&](const auto& button) { return button.DistrictId.Value().View() == asked; });
		case HeroSpinnerChangeSlot: return FindOtherMember(*windows.Build<BattleScreenViewModel>(true));
		case BattlePassReward:
			return ObjectOfFirst(windows.Build<BattlePassScreenModel>(true)->TopElements,
				[&](const auto& reward) { return reward.Level == number; });
		// The remaining tags are looked up by their own name as text.
		default: return objects.GetObjectByTag(Format("{0}", step.HighlightObject));
	}
}

// Of the targets that `FindObject` tells apart by a name or a number.
void CheckParameters(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const TutorialStep* step : loaded.AllParts<TutorialStep>())
	{
		const std::string& asked = step->StringParameter;
		const auto isName = [&](std::string_view thing) {
			// If no names of this kind were loaded at all, the parameter passes unchecked.
			const auto names = loaded.Names.find(thing);
			if (names != loaded.Names.end() && !names->second.contains(asked))
				reader.AddError(asked, Format("There is no {0} \"{1}\".{2}", thing, asked,
					NearestName(asked, names->second, std::identity()).Question()));
		};
		using enum TutorialTargetObjectTag;
		switch (step->HighlightObject)
		{
			case SkillSlot: isName("skill to buy"); break;
			case GadgetSlot: isName("gadget"); break;
			case ProgressionHeaderButton: isName("district"); break;
			// A number is a place in the list, as in FindHero, and only that function tests its
			// range.
			case HeroSlot:
				if (!NumberIn(asked))
					isName("hero");
				break;
			case ProgressionReward:
			case BattlePassReward:
				if (!NumberIn(asked))
					reader.AddError(asked, "This must be a number.");
				break;
			default: break;
		}
	}
}

// Nothing calls CheckParameters directly. It is handed over when this object is constructed, so
// the object is needed although nothing refers to it.
const ContentCheck parametersCheck(&CheckParameters);

} // namespace

TutorialTargetObjectView* TutorialTargets::Find(const TutorialStep& step) const
{
	// Null also if the object was found but carries no TutorialTargetObjectView.
	const SceneObject* object = FindObject(step, _objects, _windows);
	return object ? object->Find<TutorialTargetObjectView>() : nullptr;
}

} // namespace rooftop
