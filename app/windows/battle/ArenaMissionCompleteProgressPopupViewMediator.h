#pragma once

#include "app/windows/battle/ArenaNoticeMediator.h"
#include "ui/battle/arena/ArenaMissionCompleteProgressPopupViewModel.h"

namespace rooftop {

class IContentItemViewModelFactory;
class IContentService;
class IOfferService;

// Tells the player that he has won, and how near the arena's next special reward has come, unless he has it or can't get it
// any more.
class ArenaMissionCompleteProgressPopupViewMediator final
	: public ArenaNoticeMediator<ArenaMissionCompleteProgressPopupViewModel>
{
public:
	ArenaMissionCompleteProgressPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IArenaSetProvider& arenas, SignalBus& signals, const IContentItemViewModelFactory& items,
		const IContentService& contents, const IOfferService& offers)
		: ArenaNoticeMediator(windows, tracking, arenas, signals, &ArenaMissionCompleteProgressPopupViewModel::ShowNotification,
			  &ArenaMissionCompleteProgressPopupViewModel::HideNotification),
		  _items(items), _contents(contents), _offers(offers) {}

private:
	Flow<> Run(ArenaSet arena) override;
	void Fill(const ArenaSet& arena);
	bool IsAnythingToWin(const ArenaSet& arena) const;

	const IContentItemViewModelFactory& _items;
	const IContentService& _contents;
	const IOfferService& _offers;
};

} // namespace rooftop
