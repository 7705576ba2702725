#pragma once

#include "app/windows/HeroLooks.h"
#include "base/ids/GadgetId.h"
#include "base/ids/LocalizationId.h"
#include "base/ids/SkillId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/text/Text.h"
#include "ui/progress/DistrictProgressionRewardViewType.h"

#include <optional>
#include <string>
#include <vector>

namespace rooftop {

class ICharacterProvider;
class IContentItemViewModelFactory;
class IGadgetConfiguration;
class ISkillProvider;
class Skill;
struct IContent;
struct VideoClip;

// What the windows of a collected reward and of a new level show of it. What doesn't belong to its kind is missing.
struct RewardPanel
{
	using Kind = DistrictProgressionRewardViewType;

	Kind Type = Kind::Cash;
	Text Id;
	LocalizationId Title;
	std::string CashAmount;
	SpriteAssetId Icon;      // of cash or a gadget
	SpriteAssetId SkinImage;
	SpriteAssetId OwnerIcon; // whose skill, gadget or skin it is
	std::shared_ptr<const rooftop::Skill> Skill; // also that of a gadget
	std::shared_ptr<const VideoClip> Film;
	std::vector<std::shared_ptr<const VideoClip>> HeroFilms;
	std::optional<HeroLook> Hero; // to stand there
};

class RewardPanels
{
public:
	RewardPanels(const HeroLooks& looks, const ICharacterProvider& heroes, const ISkillProvider& skills,
		const IGadgetConfiguration& gadgets, const ICharacterSkinConfiguration& skins, const IAssetDatabase& assets,
		const IContentItemViewModelFactory& items)
		: _looks(looks), _heroes(heroes), _skills(skills), _gadgets(gadgets), _skins(skins), _assets(assets),
		  _items(items) {}

	// Throws for what no level brings.
	RewardPanel Get(const IContent& reward, const LocalizationId& label) const;

	// What both windows have.
	template<class Window>
	static void Fill(Window& window, const RewardPanel& panel)
	{
		window.CashAmount.Set(panel.CashAmount);
		window.IconImage.Set(panel.Icon);
		window.SkinImage.Set(panel.SkinImage);
		window.HeroVideoClips.Clear();
		for (const auto& film : panel.HeroFilms)
			window.HeroVideoClips.Add(film);
		window.Type.SetAndTell(panel.Type); // the films of a hero begin with it, also after another hero
		if (!panel.Title.IsMissing())
			window.TitleText.SetAndTell(panel.Title);
		if (panel.Film)
			window.VideoClip.SetAndTell(panel.Film);
	}

private:
	RewardPanel GetHero(const CharacterId& heroId) const;
	RewardPanel GetSkill(const SkillId& skillId) const;
	RewardPanel GetGadget(const GadgetId& gadgetId) const;
	RewardPanel GetSkin(const CharacterSkinId& skinId, const LocalizationId& label) const;

	const HeroLooks& _looks;
	const ICharacterProvider& _heroes;
	const ISkillProvider& _skills;
	const IGadgetConfiguration& _gadgets;
	const ICharacterSkinConfiguration& _skins;
	const IAssetDatabase& _assets;
	const IContentItemViewModelFactory& _items;
};

} // namespace rooftop
