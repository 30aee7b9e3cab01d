/*
 * Gives a section its page's shared objects and a way to load with one call. The request goes out
 * through currentOrder_, and its answer comes back through finishing to the section's own fill
 * function.
 */
#pragma once

#include "Core/PropertyPage/CachedRequest.h"
#include "iPadUI/Property/DataSources/RZHotelDataSourceComposing.h"

// The base of the sections of the tablet's property page.
class RZHotelDataSource : public HotelPageDataSource<RZDataSource>
{
public:
    explicit RZHotelDataSource(std::shared_ptr<const HotelPageContext> context) : context_(std::move(context)) {}

    void resetContent() override;
    void notifyContentLoadedWithError(const Error &error) override;

protected:
    using Fill = std::function<void(Hotel &hotel, const QVariant &content)>;

    // Refers to the pointer in the context, so code that runs later, such as a completion, should
    // hold a copy.
    const std::shared_ptr<Hotel> &hotel() const { return context_->hotel; }
    const std::shared_ptr<Resvana> &resvana() const { return context_->resvana; }
    RZHotelDataSourceViewController &viewController() const { return context_->viewController; }

    // A load that consists of one request. `fill` isn't called after an error or a reset.
    template <class Request>
    void loadContentWithRequest(const Request &request, const Fill &fill)
    {
        // The block captures the arguments by reference and so has to run before this function
        // returns. The completion holds copies and may run later.
        loadContentWithBlock([&](const auto &loading) { currentOrder_.send(request, finishing(loading, fill)); });
    }

    static double fittingHeight(UITableViewCell &cell, const UITableView &table);
    static void hideSeparator(UITableViewCell &cell, const UITableView &table);

private:
    CachedRequest::Completion finishing(const std::shared_ptr<RZLoading> &loading, const Fill &fill);

    // Const for the section: it can change the Hotel, but not put another one in its place.
    const std::shared_ptr<const HotelPageContext> context_;
    CachedRequest currentOrder_;
};
