/*
 * A step of the start that takes the container itself, because the services to initialize and the
 * cheat pages are found by interface at run time and not named in the constructor.
 */
#pragma once

#include "app/boot/AbstractGameState.h"

namespace rooftop {

class Container;
class ICharacterService;
class ICharacterSkillService;
class IDebugOptionsPanel;
class IWindowProvider;
class ViewPool;

// Tells every service that needs the player's game that it is there.
class PreloadedState final : public AbstractGameState
{
public:
	PreloadedState(GameStateMachine& stateMachine, Container& container, IWindowProvider& windowProvider, ViewPool& views,
		ICharacterService& characterService, ICharacterSkillService& characterSkillService,
		IDebugOptionsPanel& debugOptions)
		: AbstractGameState(stateMachine), _container(container), _windowProvider(windowProvider), _views(views),
		  _characterService(characterService), _characterSkillService(characterSkillService),
		  _debugOptions(debugOptions) {}

	// Needs the player's game to be loaded, which GameInitializeState sees to. The successor is
	// already active when this returns.
	void Enter() override;
	void Exit() override;

private:
	void MakeHeroesScreen();

	// Asked for the bindings of INeedInitialize and ICheatOptions, and handed to the view pool
	// when views are prewarmed.
	Container& _container;
	IWindowProvider& _windowProvider;
	ViewPool& _views;
	ICharacterService& _characterService;
	ICharacterSkillService& _characterSkillService;
	IDebugOptionsPanel& _debugOptions;
};

} // namespace rooftop
