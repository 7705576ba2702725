/*
 * Fills a skill panel's texts, icon, preview and combos from a skill, fetching the pictures and
 * the film from the asset database.
 */
#pragma once

#include "app/windows/SkillCombos.h"
#include "game/core/IAssetDatabase.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/heroes/SkillPanelViewModel.h"

namespace rooftop {

// A skill may lack a picture or a film.
inline void ShowSkill(SkillPanelViewModel& panel, const Skill& skill, const IAssetDatabase& assets)
{
	const SpriteAssetId picture = skill.PreviewIconId();
	const VideoClipAssetId film = skill.VideoClipId();
	panel.SkillName.Set(skill.LocalizedNameKey());
	panel.SkillDescription.Set(skill.LocalizedDescriptionKey());
	panel.SkillIcon.Set(assets.GetSprite(skill.IconId()));
	// An absent picture or film is set as empty rather than skipped, because the panel is reused
	// and would otherwise keep the last skill's.
	panel.SkillPreviewImage.Set(picture.IsMissingOrEmpty() ? SpriteAssetId() : assets.GetSprite(picture));
	panel.SkillPreviewVideoClip.Set(film.IsMissingOrEmpty() ? nullptr : assets.GetVideoClip(film));
	panel.ComboViewModels.Set(CombosOf(skill, assets));
}

} // namespace rooftop
