#pragma once

#include "app/windows/battle/ArenaNoticeMediator.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupViewModel.h"

namespace rooftop {

class ICharacterSkinUnlockNotificationService;
class IContentItemViewModelFactory;
class IContentService;
class IOfferService;

// Shows how near the arena's next special reward has come, unless the player has it or can't get it any more, and then a suit that
// waits for him.
class ArenaMissionCompleteProgressPopupViewMediator final
	: public ArenaNoticeMediator<ArenaMissionCompleteProgressPopupViewModel>
{
public:
	ArenaMissionCompleteProgressPopupViewMediator(IWindowModelsFactory& windows, const IArenaSetProvider& arenas,
		SignalBus& signals, const IContentItemViewModelFactory& items, const IContentService& contents,
		ICharacterSkinUnlockNotificationService& skins, const IOfferService& offers)
		: ArenaNoticeMediator(windows, arenas, signals, &ArenaMissionCompleteProgressPopupViewModel::ShowNotification,
			  &ArenaMissionCompleteProgressPopupViewModel::HideNotification),
		  _items(items), _contents(contents), _skins(skins), _offers(offers) {}

private:
	Flow<> Run(ArenaSet arena) override;
	void Fill(const ArenaSet& arena);
	bool IsAnythingToWin(const ArenaSet& arena) const;

	const IContentItemViewModelFactory& _items;
	const IContentService& _contents;
	ICharacterSkinUnlockNotificationService& _skins;
	const IOfferService& _offers;
};

} // namespace rooftop
