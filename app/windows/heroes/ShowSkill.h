#pragma once

#include "app/windows/SkillCombos.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/rules/skills/Skill.h"

namespace rooftop {

// Fills what panels of skills and of gadgets have in common. A skill may lack a picture or a film.
template<class Details>
void ShowSkill(Details& details, const Skill& skill, const IAssetDatabase& assets)
{
	const SpriteAssetId picture = skill.PreviewIconId();
	const VideoClipAssetId film = skill.VideoClipId();
	details.SkillName.Set(skill.LocalizedNameKey());
	details.SkillDescription.Set(skill.LocalizedDescriptionKey());
	details.SkillIcon.Set(assets.GetSprite(skill.IconId()));
	details.SkillPreviewImage.Set(picture.IsMissingOrEmpty() ? SpriteAssetId() : assets.GetSprite(picture));
	details.SkillPreviewVideoClip.Set(film.IsMissingOrEmpty() ? nullptr : assets.GetVideoClip(film));
	details.ComboViewModels.Set(CombosOf(skill, assets));
}

} // namespace rooftop
