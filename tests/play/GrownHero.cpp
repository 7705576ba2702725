/*
 * Gives a test hero his configured gadgets with their skills, unlocks his own skills, and then
 * plays him by taps and touches. The constructor leaves the heroes' screen open on him, so
 * PutOnGadgets fits right after it. ReturnToTheFight then brings back the battle screen, whose
 * skill buttons PressFamily looks up through FindButton.
 */
#include "tests/play/GrownHero.h"

#include "engine/assets/Assets.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/config/skills/IGadgetSkillConfiguration.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/rules/cheats/ICheatService.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/input/SkillInputView.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

// The class declares _id before _gadgets, so _id is ready when the gadgets are asked for by it.
// Swapping the two fields would break this.
GrownHero::GrownHero(std::string_view hero)
	: StreetHero(CharacterId(hero)), _id(hero), _gadgets(Game.Get<IGadgetConfiguration>()->GetCharacterGadgets(_id))
{
	Game.Get<ICampaignProgressProvider>()->Get().SetLevel(4); // from when on there are ultimates
	Contents bought;
	for (const GadgetId& gadget : _gadgets)
	{
		bought.push_back(std::make_shared<GadgetContent>(gadget));
		for (const SkillId& skill : Game.Get<IGadgetSkillConfiguration>()->GetAllSkills(gadget))
			bought.push_back(std::make_shared<SkillContent>(skill, 1));
	}
	Game.Get<ICheatService>()->ApplyContent(bought);
	Tap("SkillsBtn");
	TapPicture("Icon_" + std::string(hero));
	Game.Get<ICheatService>()->UnlockAllCharacterSkills(_id);
}

void GrownHero::PutOnGadgets()
{
	Tap("Gadgets");
	for (const GadgetId& gadget : _gadgets)
	{
		TapPicture(gadget.View());
		Tap("EquipButton");
	}
}

void GrownHero::ReturnToTheFight()
{
	Get<IUINavigator>().Show<BattleScreenViewModel>();
	Frames(60);
}

SkillInputView* GrownHero::FindButton(std::string_view family)
{
	// The view model is tested before its family is read, so a button without one is passed over.
	// A hidden button of the same family doesn't count either.
	for (SkillInputView* view : Scenes::Current().Find<Canvas>()->Object().FindAllInChildren<SkillInputView>())
		if (view->Object().IsActiveInHierarchy() && view->ViewModel() && view->ViewModel()->SkillFamily.Value() == family)
			return view;
	return nullptr;
}

// Both counts are in frames: held pass with finger 1 down, frames after it is lifted.
void GrownHero::PressFamily(std::string_view family, int held, int frames)
{
	const SkillInputView* button = FindButton(family);
	if (!button)
		return;
	Input::Current().Touch(1, CentreOf(button->Object()));
	Frames(held);
	Input::Current().Lift(1);
	Frames(frames);
}

SceneObject& GrownHero::AddBarrel(const Vector3& place)
{
	return Scenes::Current().Instantiate(
		*Assets::Current().Get<SceneObject>("Barrel"), {.Position = place, .Services = &Game.Engine.Services()});
}

} // namespace rooftop
