/*
 * Declares the service for choosing skins, buying them and preparing their unlockers. It holds no
 * skin data itself and works through references, which must stay valid as long as the service. A
 * caller can use the two Can methods to decide what to offer, since the matching actions throw
 * when the answer is no.
 */
#pragma once

#include "metagame/rules/game/ISignalObserver.h"
#include "metagame/rules/skins/ICharacterSkinService.h"

namespace rooftop {

class ICashFlowAnalyticSender;
class ICharacterProvider;
class ICharacterSkinSetProvider;
class ICharacterSkinUnlockerSetProvider;
class IContentService;
class IGameStateStorage;
class IPriceModel;

class CharacterSkinService final : public ICharacterSkinService
{
public:
	CharacterSkinService(IGameStateStorage& storage, const ICharacterSkinUnlockerSetProvider& unlockers,
		const ICharacterProvider& heroes, IPriceModel& prices, IContentService& contents,
		ISignalObserver& signals, ICashFlowAnalyticSender& cashFlow, const ICharacterSkinSetProvider& skinSet)
		: _storage(storage), _unlockers(unlockers), _heroes(heroes), _prices(prices), _contents(contents),
		  _signals(signals), _cashFlow(cashFlow), _skinSet(skinSet) {}

	bool CanSelectSkin(CharacterSkinId characterSkinId) const override;
	void SelectSkin(CharacterSkinId characterSkinId) override;
	bool CanObtainSkin(CharacterSkinId characterSkinId) const override;
	void ObtainSkin(CharacterSkinId characterSkinId) override;
	void RefreshSkinUnlockers() override;

private:
	IGameStateStorage& _storage;
	const ICharacterSkinUnlockerSetProvider& _unlockers;
	const ICharacterProvider& _heroes;
	IPriceModel& _prices;
	// Receives a bought skin. This service doesn't add it to the skin set itself.
	IContentService& _contents;
	ISignalObserver& _signals;
	ICashFlowAnalyticSender& _cashFlow;
	// Gives the set by value, so a set is held only for the length of a call.
	const ICharacterSkinSetProvider& _skinSet;
};

} // namespace rooftop
