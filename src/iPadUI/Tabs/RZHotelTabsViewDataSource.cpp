#include "iPadUI/Tabs/RZHotelTabsViewDataSource.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/CoreNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/SessionSingletons.h"

// It is moved after its creation, so the callback can't keep `this`.
RZHotelTabsViewDataSource::RZHotelTabsViewDataSource()
    : languageChanges_(NotificationCenter::observe(RZLanguageChange, [](const auto &) {
          for (const auto &hotel : shared().hotels_) {
              translateFacilities(*hotel);
              translateJudgements(*hotel);
          }
      }))
{
}

RZHotelTabsViewDataSource &RZHotelTabsViewDataSource::shared()
{
    return sessionSingleton<RZHotelTabsViewDataSource>();
}

std::shared_ptr<Hotel> RZHotelTabsViewDataSource::hotelAt(size_t index) const
{
    const HotelResults &results = HotelResults::instance();
    const auto latest = results.hotelForID(hotels_[index]->hotel_id);
    return latest && results.areFor(*Resvana::currentResvana()->searchOptions()) ? latest : hotels_[index];
}

void RZHotelTabsViewDataSource::setSelection(size_t index)
{
    Q_ASSERT(index < count());
    selection_ = index;
    if (delegate_)
        delegate_->tabSelectionDidChange();
}

void RZHotelTabsViewDataSource::addHotel(const std::shared_ptr<Hotel> &hotel)
{
    const auto open = std::ranges::find(hotels_, hotel->hotel_id, &Hotel::hotel_id);
    const auto index = size_t(open - hotels_.begin());
    if (open != hotels_.end()) {
        *open = hotel;
    } else {
        hotels_.push_back(hotel);
        if (delegate_)
            delegate_->tabAdded();
    }
    setSelection(index);
}

void RZHotelTabsViewDataSource::removeHotelAt(size_t index)
{
    hotels_.erase(hotels_.begin() + std::ptrdiff_t(index));
    if (isEmpty())
        selection_.reset();
    else if (selection_ == index)
        selection_ = count() - 1;
    else if (selection_ > index)
        --*selection_;
    if (delegate_)
        delegate_->tabRemoved(index);
}

void RZHotelTabsViewDataSource::replaceSelectedHotel(const std::shared_ptr<Hotel> &hotel)
{
    if (!selection_)
        return;
    hotels_[*selection_] = hotel;
    if (delegate_)
        delegate_->tabReplaced(*selection_);
}
