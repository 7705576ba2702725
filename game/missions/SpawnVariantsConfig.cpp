/*
 * Turns a unit's number within a group into a place and a view direction near an anchor. The type
 * selects a scheme, FindSeat translates the number into a row and a seat there, and the scheme
 * works out the offset. Numbers start at 0, and where a total is passed it must be greater than
 * unitIndex, since it decides how many share the last row. Nothing is remembered between calls, so
 * a group needs the same anchor and total for each of its units.
 */
#include "game/missions/SpawnVariantsConfig.h"

#include "base/maths/Maths.h"
#include "base/maths/Vector2.h"
#include "base/random/RandomServiceProvider.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SpawnCircle, CircleSchemeRadius, MaxEnemyAmount)
DESCRIBE(CircleSpawnScheme, Circles, MinRandomEnemyDistance, MaxRandomEnemyDistance)
DESCRIBE(CrowdSpawnScheme, Circles, MinRandomEnemyDistance, MaxRandomEnemyDistance, SectorAngle)
DESCRIBE(SpawnLine, LineWidthGaps, MaxEnemyAmount)
DESCRIBE(LineSpawnScheme, Lines, EnemyLineDistance, DistanceBetweenLines, CenterLines)
DESCRIBE(SpawnVariantsConfig, CircleSpawnScheme, CrowdSpawnScheme, LineSpawnScheme)

namespace {

constexpr float Radians = Pi / 180;

// Somebody's place among those of one ring or line.
struct Seat
{
	int Row = 0;
	int Index = 0;
	int First = 0; // the number of the enemy who has the first seat
};

// Rows are filled one after another. A row beyond the last means that there is no seat left.
template<class Row, class Seats>
Seat FindSeat(const List<Row>& rows, int number, const Seats& seatsOf)
{
	// With rows of 4 and 6 seats, number 5 passes the first row, first becomes 4, and the result
	// is {1, 1, 4}. Rows without seats are passed over.
	int first = 0;
	int row = 0;
	for (; row < rows.Count(); ++row)
	{
		const int seats = seatsOf(rows[row]);
		if (number < first + seats)
			break;
		first += seats;
	}
	return {row, number - first, first};
}

// 0 degrees points along z and 90 along x; the height stays 0.
Vector3 OnRing(float radius, float degrees)
{
	return {radius * Sin(degrees * Radians), 0, radius * Cos(degrees * Radians)};
}

template<class Scheme>
Vector3 RandomOffset(const Scheme& scheme)
{
	IRandomService& random = *RandomServiceProvider::GetDefault();
	// Only the direction is kept, so that the distance comes from the scheme's range alone.
	const Vector2 direction = random.InsideUnitCircle().Normalized();
	const float distance = random.Range(scheme.MinRandomEnemyDistance, scheme.MaxRandomEnemyDistance);
	return {direction.x * distance, 0, direction.y * distance};
}

SpawnPlace LookingAt(const Vector3& anchor, const Vector3& place) { return {place, Quaternion::Look(anchor - place)}; }

// 0, 1, 1, 2, 2...: to the sides in turn.
int StepsFromMiddle(int index) { return (index + 1) / 2; }
// Multiplied by StepsFromMiddle, the indexes 0 to 4 give 0, -1, 1, -2, 2.
int SideOf(int index) { return index % 2 == 0 ? 1 : -1; }

} // namespace

SpawnPlace CircleSpawnScheme::GetSpawnPosition(const SpawnPlace& anchor, int unitIndex, int totalUnitsCount) const
{
	const Seat seat = FindSeat(Circles, unitIndex, [](const SpawnCircle& ring) { return ring.MaxEnemyAmount; });
	if (seat.Row == Circles.Count())
		return anchor;
	const SpawnCircle& ring = Circles[seat.Row];
	// A ring that isn't full still spreads over the whole circle: of 10 units on rings for 6 and
	// 8, the second gets min(8, 10 - 6) = 4, which stand 90 degrees apart.
	const int onRing = std::min(ring.MaxEnemyAmount, totalUnitsCount - seat.First);
	const Vector3 place = anchor.Position + OnRing(ring.CircleSchemeRadius, 360.0f / onRing * seat.Index);
	return LookingAt(anchor.Position, place + RandomOffset(*this));
}

SpawnPlace CrowdSpawnScheme::GetSpawnPosition(const SpawnPlace& anchor, int unitIndex) const
{
	if (unitIndex == 0)
		return anchor;
	// Number 0 stands at the anchor, so the others count from 0 again. In a sector of 60 degrees,
	// a ring for 12 has 60 * 12 / 360 = 2 seats.
	const Seat seat = FindSeat(Circles, unitIndex - 1,
		[&](const SpawnCircle& ring) { return RoundToInt(SectorAngle * ring.MaxEnemyAmount / 360); });
	if (seat.Row == Circles.Count())
		return anchor;
	const SpawnCircle& ring = Circles[seat.Row];
	// Neighbours keep the spacing of the full ring, however few they are, so no total is needed:
	// 12 on a ring means 30 degrees, and seats 0 and 1 are at 0 and -30.
	const float angle = 360.0f / ring.MaxEnemyAmount * StepsFromMiddle(seat.Index) * SideOf(seat.Index);
	const Vector3 offset = OnRing(ring.CircleSchemeRadius, angle) + RandomOffset(*this);
	return LookingAt(anchor.Position, anchor.Position + anchor.Rotation * offset);
}

SpawnPlace LineSpawnScheme::GetSpawnPosition(const SpawnPlace& anchor, int unitIndex, int totalUnitsCount) const
{
	if (unitIndex == 0)
		return anchor;
	const Seat seat = FindSeat(Lines, unitIndex - 1, [](const SpawnLine& line) { return line.MaxEnemyAmount; });
	if (seat.Row == Lines.Count())
		return anchor;
	const SpawnLine& line = Lines[seat.Row];
	const int onLine = std::min(line.MaxEnemyAmount, totalUnitsCount - 1 - seat.First);
	const bool isBetweenSeats = CenterLines && onLine % 2 == 0; // the middle of the line lies between two seats
	// With CenterLines, a line of 4 gets 0.5, -0.5, 1.5, -1.5 gaps instead of 0, -1, 1, -2, so
	// both ends are equally far from the middle.
	const float steps = isBetweenSeats ? StepsFromMiddle(seat.Index + 1) - 0.5f : StepsFromMiddle(seat.Index);
	const Vector3 forward = anchor.Rotation * Vector3::Forward;
	return {anchor.Position + forward * (EnemyLineDistance + DistanceBetweenLines * seat.Row)
			+ Cross(Vector3::Up, forward) * (line.LineWidthGaps * steps * SideOf(seat.Index)),
		anchor.Rotation.Inverse()};
}

SpawnPlace SpawnVariantsConfig::GetSpawnPosition(
	SpawnVariantType type, const SpawnPlace& anchor, int unitIndex, int totalUnitsCount) const
{
	switch (type)
	{
		case SpawnVariantType::Circle: return CircleSpawnScheme.GetSpawnPosition(anchor, unitIndex, totalUnitsCount);
		case SpawnVariantType::Crowd: return CrowdSpawnScheme.GetSpawnPosition(anchor, unitIndex);
		case SpawnVariantType::Line: return LineSpawnScheme.GetSpawnPosition(anchor, unitIndex, totalUnitsCount);
		case SpawnVariantType::Single: break;
	}
	return anchor;
}

} // namespace rooftop
