/*
 * Holds the open hotels and the index of the selected one, and tells the strips about changes
 * through report. The list is changed before the report, because the strips read count, hotelAt
 * and selection back while they handle it. Adding a hotel reports the tab first and the selection
 * second.
 */
#include "iPadUI/Tabs/RZHotelTabsViewDataSource.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

RZHotelTabsViewDataSource::RZHotelTabsViewDataSource()
    : languageChanges_(NotificationCenter::observe(RZLanguageChange,
                                                   [this](const auto &) {
                                                       // Translates the hotel objects in place, so the list
                                                       // and its order stay as they are.
                                                       for (const auto &hotel : hotels_) {
                                                           translateFacilities(*hotel);
                                                           translateJudgements(*hotel);
                                                       }
                                                   })),
      userChange_(AccountSession::onUserChange([this] {
          hotels_.clear();
          selection_.reset();
          report([](auto &strip) { strip.allTabsRemoved(); });
      }))
{
}

RZHotelTabsViewDataSource &RZHotelTabsViewDataSource::shared()
{
    return singleton<RZHotelTabsViewDataSource>();
}

void RZHotelTabsViewDataSource::addDelegate(const Weak<RZHotelTabsViewDataSourceDelegate> &delegate)
{
    // Strips that are gone are dropped only here; until then, report skips them.
    std::erase_if(delegates_, [](const auto &each) { return !each; });
    delegates_.push_back(delegate);
}

void RZHotelTabsViewDataSource::report(const std::function<void(RZHotelTabsViewDataSourceDelegate &)> &event) const
{
    // A delegate must not call addDelegate while it handles an event, since that changes the
    // vector being looped over.
    for (const auto &delegate : delegates_) {
        if (delegate)
            event(*delegate.get());
    }
}

std::shared_ptr<Hotel> RZHotelTabsViewDataSource::hotelAt(size_t index) const
{
    const HotelResults &results = HotelResults::instance();
    // Looked up on each call, so the same index can give a different object once new results have
    // arrived.
    const auto latest = results.hotelForID(hotels_[index]->hotel_id);
    return latest && results.areFor(*Resvana::currentResvana()->searchOptions()) ? latest : hotels_[index];
}

void RZHotelTabsViewDataSource::setSelection(size_t index)
{
    Q_ASSERT(index < count());
    selection_ = index;
    report([](auto &strip) { strip.tabSelectionDidChange(); });
}

void RZHotelTabsViewDataSource::addHotel(const std::shared_ptr<Hotel> &hotel)
{
    const auto open = std::ranges::find(hotels_, hotel->hotel_id, &Hotel::hotel_id);
    // Taken before push_back, which can invalidate the iterator. If the hotel isn't found among 2
    // open ones, this is 2, the index it gets when it is appended.
    const auto index = size_t(open - hotels_.begin());
    if (open != hotels_.end()) {
        *open = hotel;
    } else {
        hotels_.push_back(hotel);
        report([](auto &strip) { strip.tabAdded(); });
    }
    setSelection(index);
}

void RZHotelTabsViewDataSource::removeHotelAt(size_t index)
{
    hotels_.erase(hotels_.begin() + std::ptrdiff_t(index));
    // The empty case comes first, as count() - 1 would wrap around at 0. With four tabs and 2
    // selected, closing tab 0 makes the selection 1, closing tab 3 leaves it at 2, and closing tab
    // 2 selects the last of the remaining three, again index 2.
    if (isEmpty())
        selection_.reset();
    else if (selection_ == index)
        selection_ = count() - 1;
    else if (selection_ > index)
        --*selection_;
    report([=](auto &strip) { strip.tabRemoved(index); });
}

void RZHotelTabsViewDataSource::replaceSelectedHotel(const std::shared_ptr<Hotel> &hotel)
{
    if (!selection_)
        return;
    hotels_[*selection_] = hotel;
    report([this](auto &strip) { strip.tabReplaced(*selection_); });
}
