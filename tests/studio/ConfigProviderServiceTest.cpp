/*
 * Tests how ConfigProviderService finds configurations by type among the described fields of a
 * struct. Configs holds one by value, one by shared pointer and one by an Owned left empty;
 * TwoOfOneType holds the same type twice. The DESCRIBE lines list the fields of these structs.
 */
#include "studio/config/ConfigProviderService.h"

#include "tests/ErrorOf.h"

using namespace rooftop;

namespace {

struct SoundSettings { int Volume = 7; DESCRIBED(SoundSettings) };
struct MusicSettings { int Tempo = 0; DESCRIBED(MusicSettings) };
// Has a base that is described too, so that asking for the base can be told from asking for the
// declared type.
struct CityMusicSettings : MusicSettings { int Crowd = 0; DESCRIBED(CityMusicSettings) };
struct InputSettings { int HoldDelay = 0; DESCRIBED(InputSettings) };
struct UnknownSettings { int Value = 0; DESCRIBED(UnknownSettings) };

struct Configs
{
	SoundSettings Sounds;
	std::shared_ptr<const CityMusicSettings> Music;
	Owned<InputSettings> Input;
	DESCRIBED(Configs)
};

struct TwoOfOneType
{
	SoundSettings Quiet;
	std::shared_ptr<const SoundSettings> Loud;
	DESCRIBED(TwoOfOneType)
};

} // namespace

namespace rooftop {
DESCRIBE(SoundSettings, Volume)
DESCRIBE(MusicSettings, Tempo)
DESCRIBE_DERIVED(CityMusicSettings, MusicSettings, Crowd)
DESCRIBE(InputSettings, HoldDelay)
DESCRIBE(UnknownSettings, Value)
DESCRIBE(Configs, Sounds, Music, Input)
DESCRIBE(TwoOfOneType, Quiet, Loud)
} // namespace rooftop

TEST(ConfigProviderService, FindsConfigurationsByTheirDeclaredType)
{
	Configs configs;
	configs.Music = std::make_shared<CityMusicSettings>();
	ConfigProviderService provider(configs);

	// Addresses are compared: the provider hands out the objects of configs themselves, so configs
	// must outlive their use.
	EXPECT_EQ(provider.Get<SoundSettings>(), &configs.Sounds);
	EXPECT_EQ(provider.Get<CityMusicSettings>(), configs.Music.get());
	EXPECT_EQ(provider.Get<MusicSettings>(), nullptr) << "a base of a declared type";
	EXPECT_EQ(provider.Get<InputSettings>(), nullptr) << "declared but left empty";
	EXPECT_EQ(provider.Get<UnknownSettings>(), nullptr);
	EXPECT_EQ(&provider.Need<SoundSettings>(), &configs.Sounds);
	EXPECT_EQ(ErrorOf([&] { provider.Need<InputSettings>(); }), "There is no configuration InputSettings in the content.");
}

TEST(ConfigProviderService, RefusesTwoConfigurationsOfOneType)
{
	// Loud is still null here, so it is the declared type that collides, not a second object.
	TwoOfOneType configs;
	EXPECT_THROW(ConfigProviderService provider(configs), DuplicateKeyException);
}
