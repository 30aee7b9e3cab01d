#include "iPhoneUI/ViewControllers/Results/List/HotelsWithBanners.h"

OCLazyDataSourceItems dataSourceCombinationForHotels(const OCLazyDataSourceItems &hotels,
                                                     const OCLazyDataSourceItems &banners,
                                                     const std::vector<size_t> &positions)
{
    return OCLazyDataSourceItems([=] {
        return OCLazyDataSourceEnumerator<OCLazyDataSourceItem>(
            [hotels = hotels.enumerator(), banners = banners.enumerator(), positions, hotelsSoFar = size_t(0),
             bannersSoFar = size_t(0)]() mutable {
                const bool isBannerNext = bannersSoFar < positions.size() && positions[bannersSoFar] <= hotelsSoFar;
                if (!isBannerNext) {
                    if (auto hotel = hotels.next()) {
                        ++hotelsSoFar;
                        return hotel;
                    }
                }
                ++bannersSoFar;
                return banners.next();
            });
    });
}
