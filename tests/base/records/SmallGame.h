/*
 * SmallState is the root that owns the other records, directly or in lists. Contents and resources
 * hang below it through interface pointers, so a document has to name the concrete type of such an
 * entry, as in "$type":"Cash".
 */
#pragma once

#include "base/AssertUtils.h"
#include "base/Ref.h"
#include "base/events/Property.h"
#include "base/ids/CharacterId.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"
#include "base/time/DateTime.h"

// A small saved game and some content, with a member of every sort, for the tests of documents, copies and
// prints.
namespace rooftop {

// The values have gaps: 2 and 3 lie within the range but name nothing.
enum class Rarity { None = 0, Common = 1, Rare = 4 };
ENUM(Rarity, None, Common, Rare)

enum class Side : std::uint8_t { Left, Right };
ENUM(Side, Left, Right)

struct IResource : Polymorphic {};

struct Resource : IResource
{
	Property<int> Amount;
};

struct Cash : Resource {};

struct CharacterParts : Resource
{
	// The type is qualified because the member takes the same name, which would otherwise change
	// its meaning inside the struct.
	rooftop::CharacterId CharacterId;

	// Throws for a missing id only; the amount is not looked at.
	void Check() const
	{
		if (CharacterId.IsMissing())
			throw ArgumentNullException("Value cannot be null.", "characterId");
	}
};

struct IContent : Polymorphic {};

// A plain interface beside the one that documents know.
struct IUnique
{
	virtual ~IUnique() = default;
	virtual int Order() const = 0;
};

struct ResourceContent : IContent
{
	Owned<IResource> Resource;
};

struct SkinContent : IContent, IUnique
{
	Text Skin = "Default";
	int Order() const override { return 7; }
};

struct SuitCases
{
	Map<Rarity, int> KilledEnemies = Empty;
	DESCRIBED(SuitCases)
};

struct Progress
{
	int CurrentLevel = 1;
	float Health = 1;
	DateTime StartedAt;
	// The list owns its entries, and an entry can be null, which Mend counts as damage.
	List<Owned<IContent>> Loot = Empty;
	DESCRIBED(Progress)
};

struct ArenaProgress : Progress
{
	std::int64_t Score = 0;
	DESCRIBED(ArenaProgress)
};

struct SmallState
{
	Text DeviceId = "none";
	Rarity Best = Rarity::Common;
	// Empty by default, which differs from holding Rarity::None.
	std::optional<Rarity> Worst;
	bool IsPaid = false;
	Owned<Cash> Money = Make<Cash>();
	List<Owned<CharacterParts>> Parts = Empty;
	List<CharacterId> Heroes = {rooftop::CharacterId::Varu};
	Owned<rooftop::Progress> Progress = Make<rooftop::Progress>();
	Owned<ArenaProgress> Arena;
	Owned<rooftop::SuitCases> SuitCases = Make<rooftop::SuitCases>();
	Vector3 Home;
	double Ratio = 0.5;
	int Cached = 3;
	DESCRIBED(SmallState)
};

} // namespace rooftop
