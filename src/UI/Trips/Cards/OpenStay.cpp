#include "UI/Trips/Cards/OpenStay.h"

#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"

void openStay(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana,
              const RZUpcomingResvanaCardView &card)
{
    // TODO(destination screen): remove the fallback once the route has a provider.
    if (canOpen<DestinationScreenRoute>())
        open(from, DestinationScreenRoute{resvana, card.imageView()});
    else
        open(from, SingleResvanaRoute{resvana});
}
