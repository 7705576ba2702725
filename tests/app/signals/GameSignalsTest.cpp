/*
 * Composes the signal bus, three metric consumers and the controller between them in a container,
 * and checks who hears what and when. A metric written through IGameMetricWriter travels as a
 * GameMetricSignal on the bus; once initialized, the controller hands it to the consumers in the
 * order of their binding. The consumers note their calls in one shared list, which the tests
 * compare.
 */
#include "app/signals/GameMetricController.h"
#include "app/signals/GameSignalBus.h"
#include "app/signals/SignalsBindingUtility.h"
#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "metagame/rules/metrics/IGameMetricConsumer.h"
#include "metagame/rules/player/TutorialForceUpdateSignal.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// Shared by the whole file, because the container makes the consumers and the tests hold no
// reference to them.
std::vector<std::string> told;

template<int Number>
struct Consumer final : IGameMetricConsumer
{
	void ConsumeMetric(const IGameMetric& gameMetric) override
	{
		// Thrown before the note is taken, so a refused metric leaves no "consumer 2" in the list.
		if (Number == 2 && std::holds_alternative<CompleteArenaMetric>(gameMetric))
			throw InvalidOperationException("No arenas here.");
		told.push_back("consumer " + std::to_string(Number));
	}
};

// As the application composes them.
struct GameSignals : testing::Test
{
	GameSignals()
	{
		Services.Bind<GameSignalBus>().As<IGameMetricWriter, IGameMetricObservable>().Single();
		SignalsBindingUtility::DeclareSignals(Services);
		Services.Bind<Consumer<1>>().As<IGameMetricConsumer>().Single();
		Services.Bind<Consumer<2>>().As<IGameMetricConsumer>().Single();
		Services.Bind<Consumer<3>>().As<IGameMetricConsumer>().Single();
		Services.Bind<GameMetricController>().As<INeedInitialize, IDisposable>().Single();
		Services.Start();
		// The list outlives each fixture and would otherwise still hold the notes of the test
		// before.
		told.clear();
	}

	void Write(const IGameMetric& metric) { Services.Resolve<IGameMetricWriter>().WriteMetric(metric); }

	// Declared before the container, so that it is there first and goes last.
	rooftop::Context Context;
	Container Services;
	SignalBus& Signals = Services.Signals();
};

} // namespace

TEST_F(GameSignals, OnlyTheFirstFiveMissTheirListeners)
{
	// A reference to the living list: lines logged later appear in it without asking again.
	auto& lines = Log::Current().KeepLines();
	Signals.Fire(LoginCompleteSignal());
	Write(KillEnemyMetric());
	EXPECT_TRUE(lines.empty());

	// Nobody listens to these five either, but each of them costs a line in the log.
	Signals.Fire(HeroSenseActivatedSignal());
	Signals.Fire(TutorialForceUpdateSignal());
	Signals.Fire(ActivateEnemiesIndicatorSignal());
	Signals.Fire(ActivateEnemyGroupIndicatorsSignal());
	Signals.Fire(DeactivateEnemyIndicatorsSignal());
	EXPECT_EQ(lines.size(), 5u);
}

TEST_F(GameSignals, MetricsReachTheirConsumersWhileTheGameRuns)
{
	Write(KillEnemyMetric());
	EXPECT_TRUE(told.empty()) << "Nobody counts before the game is ready.";

	// Start alone doesn't connect the controller; it hears metrics only from Initialize until the
	// container is disposed.
	for (INeedInitialize& service : Services.ResolveAll<INeedInitialize>())
		service.Initialize();
	Write(KillEnemyMetric());
	EXPECT_THAT(told, ElementsAre("consumer 1", "consumer 2", "consumer 3"));

	told.clear();
	// The error passes through the bus to whoever wrote the metric, and consumer 3 is never asked.
	EXPECT_THROW(Write(CompleteArenaMetric()), InvalidOperationException);
	EXPECT_THAT(told, ElementsAre("consumer 1")) << "An error keeps it from those behind.";

	told.clear();
	Services.Dispose();
	Write(KillEnemyMetric());
	EXPECT_TRUE(told.empty());
}

TEST_F(GameSignals, MetricsAndTheBusAreOne)
{
	IGameMetricObservable& observable = Services.Resolve<IGameMetricObservable>();
	Subscription onBus = Signals.Subscribe<GameMetricSignal>([] { told.push_back("on the bus"); });
	Subscription onMetrics = observable.Subscribe([](const GameMetricSignal& signal) {
		told.emplace_back(std::get<KillEnemyMetric>(signal.GameMetric).DistrictId.View());
	});

	// Written as a metric or fired as a signal, it reaches both subscriptions, in the order in
	// which they subscribed.
	Write(KillEnemyMetric{DistrictId::Chinatown});
	Signals.Fire(GameMetricSignal{KillEnemyMetric{DistrictId::Business}});
	EXPECT_THAT(told, ElementsAre("on the bus", "Chinatown", "on the bus", "Business"));
}
