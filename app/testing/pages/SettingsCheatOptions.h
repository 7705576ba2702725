/*
 * Declares small debug pages for user sample, quality, language, player status, logs and
 * indicators, each a class of its own that fills its group in ListOptions. Most hold references to
 * the services they show or change, and these must outlive the page. The language page is given
 * none, as it works on the current Localization and keeps its own choice.
 */
#pragma once

#include "app/testing/ICheatOptions.h"
#include "base/container/Named.h"
#include "base/records/Describe.h"

#include <string>

namespace rooftop {

class IDynamicQualityCheatOption;
class IIndicatorCheatInfoProvider;
class IPerformanceService;
class IPopupProvider;
class IUserSampleCheatSetter;
class IUserSampleProvider;
class SceneObject;
class SkillAnalyticsService;

// Pages of a few settings each.

class UserSampleCheatOptions final : public ICheatOptions
{
public:
	UserSampleCheatOptions(const IUserSampleProvider& sample, IUserSampleCheatSetter& setter)
		: _sample(sample), _setter(setter) {}

	void ListOptions(DebugOptions& options) override;

private:
	const IUserSampleProvider& _sample;
	IUserSampleCheatSetter& _setter;
};

// What the phone draws and computes.
class QualityCheatOptions final : public ICheatOptions
{
public:
	// Both parents are of the same class, so a name in the type tells them apart. Once they are
	// stored, plain references are enough.
	QualityCheatOptions(IPerformanceService& performance, IDynamicQualityCheatOption& dynamicQuality,
		Named<SceneObject, "Screens_parent"> screens, Named<SceneObject, "Popup_parent"> popups)
		: _performance(performance), _dynamicQuality(dynamicQuality), _screens(screens), _popups(popups) {}

	void ListOptions(DebugOptions& options) override;

private:
	IPerformanceService& _performance;
	IDynamicQualityCheatOption& _dynamicQuality;
	SceneObject& _screens;
	SceneObject& _popups;
};

// The names are compared with the current language and handed to Localization, so they must be
// spelled as it spells them.
enum class DebugLanguage
{
	English = 0,
	French = 1,
	Indonesian = 2,
	Portuguese = 3,
	Russian = 4,
	Spanish = 5,
};
// Gives FindEnum and NameOf the names, so a new language has to be added here as well as in the
// enum.
ENUM(DebugLanguage, English, French, Indonesian, Portuguese, Russian, Spanish)

class LanguageCheatOptions final : public ICheatOptions
{
public:
	void ListOptions(DebugOptions& options) override;

private:
	void ReadLanguage();
	void Speak() const;

	// English stands until ReadLanguage recognises the player's own language or another one is
	// picked.
	DebugLanguage _language = DebugLanguage::English;
	// Set by the first listing whether or not the language was recognised.
	bool _isRead = false;
};

// The popup that tells testers whether the player fights, roams or does nothing.
class PlayerStatusIndicatorCheatOptions final : public ICheatOptions
{
public:
	explicit PlayerStatusIndicatorCheatOptions(IPopupProvider& popups) : _popups(popups) {}

	void ListOptions(DebugOptions& options) override;

private:
	IPopupProvider& _popups;
};

class DevLoggerCheatOptions final : public ICheatOptions
{
public:
	explicit DevLoggerCheatOptions(SkillAnalyticsService& skills) : _skills(skills) {}

	void ListOptions(DebugOptions& options) override;

private:
	SkillAnalyticsService& _skills;
};

// Which marks of optional missions wait for their turn, and why.
class IndicatorsCheatOptions final : public ICheatOptions
{
public:
	explicit IndicatorsCheatOptions(const IIndicatorCheatInfoProvider& indicators) : _indicators(indicators) {}

	void ListOptions(DebugOptions& options) override;

private:
	const IIndicatorCheatInfoProvider& _indicators;
	std::string _repeatFilter; // what was picked, which changes nothing
	// Like _repeatFilter, it only gives the choice a place to write to.
	std::string _tempFilter;
};

} // namespace rooftop
