/*
 * Turns a reward into the texts, images, films and hero look that a window shows. Get tries the
 * content types one after another and the first match decides the kind; the helpers then look up
 * names and assets by id. Fields that don't belong to the kind keep their empty defaults, which
 * Fill and the notifiers test for. Nothing is cached, so each call builds a new panel.
 */
#include "app/windows/progress/RewardPanels.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/localisation/LocalizedString.h"
#include "game/core/IAssetDatabase.h"
#include "game/flow/IContentItemViewModelFactory.h"
#include "game/units/UnitPreset.h"
#include "metagame/config/gadgets/IGadgetConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/CharacterRandomSkillContent.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/contents/CharacterSkinProgressionRewardContent.h"
#include "metagame/contents/GadgetContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/skills/ISkillProvider.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/widgets/ContentItemViewModel.h"

namespace rooftop {

// The label serves only as the title of skins; heroes, skills and gadgets bring their own names,
// and cash has no title.
RewardPanel RewardPanels::Get(const IContent& reward, const LocalizationId& label) const
{
	// Both casts must succeed. A resource other than cash matches nothing here and goes on to the
	// tests below, ending in the exception if none fits.
	if (auto* resource = dynamic_cast<const ResourceContent*>(&reward))
		if (auto* cash = dynamic_cast<const Cash*>(resource->Resource.Get()))
			return {.Type = RewardPanel::Kind::Cash, .CashAmount = std::to_string(cash->Amount.Value()),
				.Icon = _items.CreateItemViewModel(reward)->IconSprite.Value()};
	if (auto* hero = dynamic_cast<const CharacterContent*>(&reward))
		return GetHero(hero->CharacterId);
	if (auto* skill = dynamic_cast<const SkillContent*>(&reward))
		return GetSkill(skill->SkillId);
	// Only the kind is set. The missing skill tells the level-up window to offer several possible
	// ones.
	if (dynamic_cast<const CharacterRandomSkillContent*>(&reward))
		return {.Type = RewardPanel::Kind::Skill};
	if (auto* gadget = dynamic_cast<const GadgetContent*>(&reward))
		return GetGadget(gadget->GadgetId);
	if (auto* skin = dynamic_cast<const CharacterSkinContent*>(&reward))
		return GetSkin(skin->CharacterSkinId, label);
	if (auto* skin = dynamic_cast<const CharacterSkinProgressionRewardContent*>(&reward))
		return GetSkin(skin->CharacterSkinId, label);
	throw NotImplementedException(Format("The content type {0} is not supported", KindName(reward)));
}

RewardPanel RewardPanels::GetHero(const CharacterId& heroId) const
{
	// The look is set right here, so the title can be read from its preset without a test.
	RewardPanel panel{.Type = RewardPanel::Kind::Character, .Id = heroId, .Hero = _looks.Get(heroId)};
	panel.Title = panel.Hero->Preset->Name.Term();
	for (const VideoClipAssetId& film : _heroes.Get(heroId)->PreviewVideo())
		panel.HeroFilms.push_back(_assets.GetVideoClip(film));
	return panel;
}

RewardPanel RewardPanels::GetSkill(const SkillId& skillId) const
{
	const std::shared_ptr<const Skill> skill = _skills.Get(skillId);
	// Find may give null, and a skill without an owner then has an empty owner icon instead of
	// failing.
	const std::shared_ptr<const Character> owner = _heroes.Find(skillId);
	return {.Type = RewardPanel::Kind::Skill, .Id = skillId, .Title = skill->LocalizedNameKey(),
		.OwnerIcon = owner ? _assets.GetSprite(owner->CharactersListIconId()) : SpriteAssetId(), .Skill = skill,
		.Film = _assets.GetVideoClip(skill->VideoClipId())};
}

// The skill is the configured one: a gadget that is only shown doesn't bring the player its skills yet.
RewardPanel RewardPanels::GetGadget(const GadgetId& gadgetId) const
{
	// The first default skill stands for the gadget and supplies title and film, so an empty list
	// can't be shown and throws before the first element is read.
	const List<SkillId>& skills = _gadgets.GetDefaultSkills(gadgetId);
	if (skills.IsEmpty())
		throw InvalidOperationException(Format("The gadget {0} has no default skill", gadgetId));
	const std::shared_ptr<const Skill> skill = _skills.Get(skills[0]);
	const std::shared_ptr<const Character> owner = _heroes.Find(gadgetId);
	// The gadget's id doubles as the id of its sprite, so a new gadget needs a sprite asset of the
	// same name.
	return {.Type = RewardPanel::Kind::Gadget, .Id = gadgetId, .Title = skill->LocalizedNameKey(),
		.Icon = _assets.GetSprite(SpriteAssetId(gadgetId.View())),
		.OwnerIcon = owner ? _assets.GetSprite(owner->CharactersListIconId()) : SpriteAssetId(), .Skill = skill,
		.Film = _assets.GetVideoClip(skill->VideoClipId())};
}

RewardPanel RewardPanels::GetSkin(const CharacterSkinId& skinId, const LocalizationId& label) const
{
	// Unlike a skill or gadget, a skin must have an owner: the result is used without a test for
	// null.
	const std::shared_ptr<const Character> owner = _heroes.Get(_skins.GetCharacter(skinId));
	return {.Type = RewardPanel::Kind::Skin, .Id = skinId, .Title = label, .SkinImage = _assets.GetSprite(_skins.GetIconId(skinId)),
		.OwnerIcon = _assets.GetSprite(owner->CharactersListIconId()), .Hero = _looks.Get(skinId)};
}

} // namespace rooftop
