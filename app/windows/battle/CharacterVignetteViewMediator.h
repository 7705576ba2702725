/*
 * Declares the link between the vignette requests of the window model and the data of squad,
 * heroes and skins. It holds plain references to its services, so these have to outlive it.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/vignettes/CharacterVignetteViewModel.h"

namespace rooftop {

class IAssetDatabase;
class ICharacterProvider;
class ICharacterSkinSetProvider;
class IHeroesSquadService;
struct CharacterVignetteSetConfig;

// Shows what an ability wants around the screen, as the skin of its hero has it.
class CharacterVignetteViewMediator final : public WindowMediator<CharacterVignetteViewModel>
{
public:
	CharacterVignetteViewMediator(IWindowModelsFactory& windows, const CharacterVignetteSetConfig& vignettes,
		const IHeroesSquadService& squad, const ICharacterProvider& heroes, const IAssetDatabase& assets,
		const ICharacterSkinSetProvider& skins);

private:
	void ShowVignette(const CharacterVignetteId& id);
	void HideVignette();

	const CharacterVignetteSetConfig& _vignettes;
	const IHeroesSquadService& _squad;
	const ICharacterProvider& _heroes;
	const IAssetDatabase& _assets;
	const ICharacterSkinSetProvider& _skins;
	// Both subscriptions are made in the constructor and call back through this, so vignettes are
	// answered as long as the mediator lives.
	Subscription _showVignette;
	Subscription _hideVignette;
};

} // namespace rooftop
