/*
 * Repeats a list of waves in a circle until the phase is ended from elsewhere. Start, called on
 * entering or by a signal, brings a wave; later OnHealthChange brings another when the newest one
 * is beaten enough. Bring prepares the wave, lets it in and only then follows its health.
 * _isPlaying guards both ways, so after Stop no damage brings more enemies.
 */
#include "game/missions/waves/InfiniteWavesPhase.h"

#include "base/container/Container.h"
#include "engine/animation/Animator.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/enemies/IEnemyController.h"
#include "game/missions/waves/AbstractWavePhase.h"
#include "game/missions/waves/WaveController.h"
#include "game/missions/waves/WaveFight.h"
#include "game/signals/WaveSignals.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

namespace {

class InfiniteWavesPhase final : public AbstractWavePhase
{
public:
	InfiniteWavesPhase(const InfiniteWavesPhaseConfig& config, WaveFight& fight, const IActiveEnemyProvider& enemies)
		: AbstractWavePhase(config, fight), _config(config), _enemies(enemies) {}

private:
	Flow<> OnPrepare() override
	{
		Fight().Begin();
		Fight().SetPlay(true);
		co_return;
	}

	void OnEnter() override
	{
		_isPlaying = false;
		if (!_config.StartBySignal)
			return Start();
		SignalBus& signals = Fight().Signals();
		WhileEntered(signals.Subscribe<StartInfinityWavesSignal>([this] { Start(); }));
		WhileEntered(signals.Subscribe<StopInfinityWavesSignal>([this] { Stop(); }));
	}

	void Start()
	{
		// A second start signal while the waves are running must not bring an extra one.
		if (std::exchange(_isPlaying, true))
			return;
		// Needed after a Stop, which has turned the attacks off.
		Fight().SetPlay(true);
		BringNextWave();
	}

	// No more enemies come, and those who are there are afraid.
	void Stop()
	{
		_isPlaying = false;
		// A wave may still be in preparation, and would otherwise enter after the stop.
		_nextWave.Stop();
		Fight().SetPlay(false);
		// A copy, so that the loop holds even if SetAfraid changes the list of active enemies.
		const std::vector<Ref<IEnemyController>> enemies(_enemies.ActiveEnemy().begin(), _enemies.ActiveEnemy().end());
		for (const Ref<IEnemyController>& enemy : enemies)
			if (enemy && enemy->EnemyGroup() == _config.EnemyGroupId)
				enemy->SetAfraid(true);
	}

	void BringNextWave()
	{
		// Also keeps the remainder below from dividing by zero.
		if (_config.WavesConfig.IsEmpty())
			throw InvalidOperationException("There are no waves to be repeated.");
		// Waves stay in the list when they are beaten, so its size is the number of the next one.
		// With 3 configs, sizes 0, 1, 2, 3 give the indexes 0, 1, 2, 0. It must be read before
		// AddWave makes the list longer.
		const int index = static_cast<int>(AllWaves().size()) % _config.WavesConfig.Count();
		_nextWave = Run(Bring(AddWave(_config.WavesConfig[index])));
	}

	Flow<> Bring(WaveController& wave)
	{
		co_await wave.Prepare();
		wave.Enter();
		const auto culling = _config.CullEnemyAnimators ? AnimatorCullingMode::CullCompletely
														: AnimatorCullingMode::AlwaysAnimate;
		for (const Ref<IEnemyController>& enemy : _enemies.ActiveEnemy())
			enemy->Unit().Animator().SetAnimatorCullingMode(culling);
		FollowHealth(wave);
	}

	void OnHealthChange() override
	{
		const int whole = MaxHealth();
		// No health means 0 here, since an endless fight is not won by having no enemies. Progress
		// can also fall: with 100 of 200 left it is 0.5, and a fresh wave of 100 makes that 200 of
		// 300, about 0.33.
		Advance(whole == 0 ? 0 : 1 - static_cast<float>(CurrentHealth()) / static_cast<float>(whole));
		// The list can't be empty, as health is followed only after a wave was added. The newest
		// wave may still be in preparation, and the test for more than 0 keeps an unhurt one from
		// bringing the next, even if its condition is 0.
		const float lastBeaten = AllWaves().back()->Progress();
		if (_isPlaying && lastBeaten > 0 && lastBeaten >= AllWaves().back()->StartNextWaveCondition())
			BringNextWave();
	}

	void OnExit() override { ClearWaves(); }

	const InfiniteWavesPhaseConfig& _config;
	const IActiveEnemyProvider& _enemies;
	bool _isPlaying = false;
	Task<> _nextWave; // makes the next wave
};

} // namespace

DESCRIBE_DERIVED(InfiniteWavesPhaseConfig, WavePhaseConfig, WavesConfig, StartBySignal, CullEnemyAnimators)

std::shared_ptr<IPhase> InfiniteWavesPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<InfiniteWavesPhase>(*this);
}

} // namespace rooftop
