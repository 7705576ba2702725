#include "base/records/Describe.h"

#include <cstring>

using namespace rooftop;

// An aggregate that forgets a member in its description doesn't compile. Of other classes, such as those that
// documents name by "$type", this test looks at the bytes: what the constructor writes must be described.

namespace {

std::vector<unsigned char> CreatedOver(unsigned char filling, const Description& kind)
{
	std::vector<unsigned char> bytes(kind.Size, filling);
	kind.Record->CreateBare(bytes.data());
	std::vector<unsigned char> written = bytes;
	kind.Record->Destroy(bytes.data());
	return written;
}

// Marks the pointers to tables of virtual functions. Those of one class stand side by side in memory.
void MarkTables(const std::vector<unsigned char>& object, std::vector<bool>& isKnown)
{
	auto pointerAt = [&](std::size_t i) {
		std::uintptr_t pointer;
		std::memcpy(&pointer, &object[i], sizeof pointer);
		return pointer;
	};
	for (std::size_t i = 0; i + sizeof(void*) <= object.size(); i += sizeof(void*))
		if (pointerAt(i) - pointerAt(0) < 10000)
			std::fill_n(isKnown.begin() + i, sizeof(void*), true);
}

std::string ForgottenIn(const Description& kind)
{
	std::vector<unsigned char> first = CreatedOver(0xA5, kind), second = CreatedOver(0x5A, kind);
	std::vector<bool> isKnown(kind.Size);
	if (kind.Record->ToPolymorphic)
		MarkTables(first, isKnown);
	for (const Member& member : AllMembers(kind))
		std::fill_n(isKnown.begin() + member.Offset, member.Type->Size, true);

	for (std::size_t i = 0; i < kind.Size; ++i)
		if (!isKnown[i] && (first[i] != 0xA5 || second[i] != 0x5A))
			return std::string(kind.Name) + " has a member at byte " + std::to_string(i) + " that nobody describes.\n";
	return {};
}

class Forgetful : public Polymorphic
{
public:
	int Level = 1;
	bool IsForgotten = false;
	Text Name;
};

} // namespace

DESCRIBE(Forgetful, Level, Name)

TEST(ForgottenMembers, AreFoundInTheGapsBetweenOthers)
{
	EXPECT_THAT(ForgottenIn(RecordOf<Forgetful>::Info), testing::HasSubstr("at byte 12"));
}

TEST(ForgottenMembers, NoKindHasAny)
{
	std::string forgotten;
	for (const Description* kind : AllKinds())
		if (kind->Record->CreateBare && !kind->Record->Construct // which keeps the services that it is handed
			&& kind != &RecordOf<Forgetful>::Info)
			forgotten += ForgottenIn(*kind);
	EXPECT_EQ(forgotten, "");
}
