/*
 * Turns two requests of the window model into what is drawn around the screen. To show a vignette,
 * it goes from the selected squad member to the character's current skin, from there to the skin's
 * asset, and looks up a preset by the vignette's id, the asset's flag and the skin's id. The
 * preset leads to a material or to a blink, and two flags on the window say which one is on. To
 * hide it, both flags go off.
 */
#include "app/windows/battle/CharacterVignetteViewMediator.h"

#include "game/core/IAssetDatabase.h"
#include "game/units/Skin.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "metagame/rules/skins/CharacterSkinSet.h"
#include "metagame/rules/skins/ICharacterSkinSetProvider.h"
#include "ui/battle/vignettes/CharacterVignetteSetConfig.h"
#include "ui/battle/vignettes/VignetteViews.h"

namespace rooftop {

CharacterVignetteViewMediator::CharacterVignetteViewMediator(IWindowModelsFactory& windows,
	const CharacterVignetteSetConfig& vignettes, const IHeroesSquadService& squad, const ICharacterProvider& heroes,
	const IAssetDatabase& assets, const ICharacterSkinSetProvider& skins)
	: WindowMediator(windows), _vignettes(vignettes), _squad(squad), _heroes(heroes), _assets(assets),
	  _skins(skins),
	  _showVignette(Window.ShowVignette.Subscribe([this](const CharacterVignetteId& id) { ShowVignette(id); })),
	  _hideVignette(Window.HideVignette.Subscribe([this] { HideVignette(); }))
{
}

void CharacterVignetteViewMediator::ShowVignette(const CharacterVignetteId& id)
{
	const CharacterSkinId skinId = _heroes.Get(_squad.SelectedMember().CharacterId())->CurrentSkin();
	const auto skin = _assets.GetScriptableObject<Skin>(_skins.Get().GetSkin(skinId).SkinAssetId);
	const CharacterVignettePresetConfig* preset = _vignettes.GetPreset(id, skin->HasSkinnedVfx, skinId);
	// Without a preset the window stays as it was, since nothing on it has been touched yet.
	if (!preset)
		return;
	// The material decides: blink settings are passed on only if the preset has none.
	const bool isPicture = static_cast<bool>(preset->VignetteMaterial);
	if (isPicture)
		Window.VignetteMaterial.Set(preset->VignetteMaterial.Share());
	else
		Window.BlinkScreenEffectSettings.Set(preset->VignetteBlinkSettings.Share());
	// The data is set before the flags, so that a flag doesn't go up over the material or settings
	// of the vignette before. Both flags are written, so a blink that follows a picture also turns
	// the picture off.
	Window.IsActiveMaterial.Set(isPicture);
	Window.IsActiveBlink.Set(!isPicture);
}

void CharacterVignetteViewMediator::HideVignette()
{
	Window.IsActiveMaterial.Set(false);
	Window.IsActiveBlink.Set(false);
}

} // namespace rooftop
