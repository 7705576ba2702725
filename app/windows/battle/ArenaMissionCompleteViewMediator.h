/*
 * Connects the window at the end of an arena mission with the rules behind it. Data flows in
 * through `_arenas`, `_contents` and `_items` when the window shows, and the player's answer flows
 * out through `_signals`. The class keeps no arena between two showings, so each one starts from
 * the current state.
 */
#pragma once

#include "app/windows/WindowMediator.h"
#include "ui/battle/arena/ArenaMissionCompleteViewModel.h"

namespace rooftop {

class ArenaSet;
class IArenaSetProvider;
class IContentItemViewModelFactory;
class IContentService;
class IGameSettingsConfiguration;
class SignalBus;
// A scoped enum has `int` beneath it unless told otherwise, so `Choose` can be declared here
// without the enum's values.
enum class ArenaMissionCompleteOption;
struct IArenaContentItemViewInfo;
struct IContent;
struct IResource;
struct ResourcesViewSettings;

// Shows what the last mission of the arena brought, and asks whether to go on.
class ArenaMissionCompleteViewMediator final : public WindowMediator<ArenaMissionCompleteViewModel>
{
public:
	// The services are kept by reference and have to outlive the mediator.
	ArenaMissionCompleteViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		const IContentService& contents, SignalBus& signals, const IContentItemViewModelFactory& items,
		const IArenaSetProvider& arenas, const IGameSettingsConfiguration& settings, const ResourcesViewSettings& resources)
		: WindowMediator("ArenaMissionCompleteViewMediator"_window, windows, tracking), _contents(contents), _signals(signals),
		  _items(items), _arenas(arenas), _settings(settings), _resources(resources) {}

protected:
	// Runs when the window goes from hidden to shown, not for every `TryShow`.
	void OnShow() override;

private:
	void ShowProgress(const ArenaSet& arena);
	void ShowReward(const ArenaSet& arena);
	void ShowResource(const IResource& resource, const ArenaSet& arena);
	void Choose(ArenaMissionCompleteOption option);

	const IContentService& _contents;
	SignalBus& _signals;
	const IContentItemViewModelFactory& _items;
	const IArenaSetProvider& _arenas;
	const IGameSettingsConfiguration& _settings;
	const ResourcesViewSettings& _resources;
};

} // namespace rooftop
