/*
 * Puts a reward to use by its type and then leads the player to it. The text id is converted to
 * the id type of the branch taken, so type and id must belong together.
 */
#include "app/windows/rewards/RewardEquipper.h"

#include "app/windows/HeroesScreenGuide.h"
#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/GadgetId.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/rules/gadgets/IGadgetService.h"
#include "metagame/rules/skins/ICharacterSkinService.h"
#include "ui/progress/DistrictProgressionRewardViewType.h"

namespace rooftop {

void RewardEquipper::Equip(DistrictProgressionRewardViewType type, const std::string& id)
{
	using enum DistrictProgressionRewardViewType;
	if (type == Character)
		_guide.ShowHero(CharacterId(id));
	else if (type == Gadget)
	{
		_gadgets.ForceEquipGadget(GadgetId(id));
		_guide.ShowGadget(GadgetId(id));
	}
	else if (type == Skin)
		EquipSkin(CharacterSkinId(id));
}

void RewardEquipper::EquipSkin(const CharacterSkinId& skin)
{
	// Obtaining comes before the question whether the skin can be selected, since the answer may
	// depend on owning it. A skin that is already there skips this step.
	if (_skins.CanObtainSkin(skin)) // else the reward has given it
		_skins.ObtainSkin(skin);
	if (_skins.CanSelectSkin(skin))
		_skins.SelectSkin(skin);
	_analytics.SkinChangedEvent(_skinConfiguration.GetCharacter(skin), skin);
	_guide.ShowAndTapSkin(skin);
}

} // namespace rooftop
