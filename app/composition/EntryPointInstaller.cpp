/*
 * Binds the state machine, its factory and a small starter whose hook enters BootstrapState, so
 * the boot begins when the container initialises and not while bindings are still being made.
 */
#include "app/composition/EntryPointInstaller.h"

#include "app/boot/BootstrapState.h"
#include "base/container/Container.h"
#include "base/container/Hooks.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

// Private and nested, so outside code can neither name nor resolve it; IInitialize is the sole way
// in.
class EntryPointInstaller::Game final : public IInitialize
{
public:
	explicit Game(GameStateMachine& stateMachine) : _stateMachine(stateMachine) {}

	void Initialize() override
	{
		TechFunnelLogger::WriteEvent("Game.Initialize");
		_stateMachine.Enter<BootstrapState>();
	}

private:
	// A reference, not an owner: the machine must outlive this object, which holds as long as the
	// container keeps both.
	GameStateMachine& _stateMachine;
};

void EntryPointInstaller::InstallBindings(Container& container)
{
	TechFunnelLogger::WriteEvent("EntryPointInstaller.Begin");
	container.Bind<GameStatesFactory>().Single();
	container.Bind<GameStateMachine>().Single();
	container.Bind<Game>().As<IInitialize>().Single();
	TechFunnelLogger::WriteEvent("EntryPointInstaller.End");
}

} // namespace rooftop
