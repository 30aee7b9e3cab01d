/*
 * Runs a section's requests to their end and measures its cells. An answer passes through the
 * completion made by finishing, which fills the hotel first and then closes the load, so the
 * content is in place when the load ends.
 */
#include "iPadUI/Property/DataSources/RZHotelDataSource.h"

void RZHotelDataSource::resetContent()
{
    currentOrder_.cancel();
    RZDataSource::resetContent();
}

void RZHotelDataSource::notifyContentLoadedWithError(const Error &error)
{
    // The delegate is told before the base class, and after failures too.
    if (auto *delegate = hotelDelegate())
        delegate->hotelDataSourceDidChangeHotel(*this);
    RZDataSource::notifyContentLoadedWithError(error);
}

CachedRequest::Completion RZHotelDataSource::finishing(const std::shared_ptr<RZLoading> &loading, const Fill &fill)
{
    // Holds its own shared pointer to the hotel and doesn't capture this, so the hotel outlives
    // the wait for the answer.
    return [loading, fill, hotel = hotel()](const QVariant &content, const Error &error) {
        if (!error)
            fill(*hotel, content);
        loading->doneWithError(error);
    };
}

double RZHotelDataSource::fittingHeight(UITableViewCell &cell, const UITableView &table)
{
    constexpr double separatorHeight = 1; // a cell has none until it is shown
    const QSizeF size = cell.systemLayoutSizeFitting({table.bounds().width(), 0}, UILayoutPriorityRequired);
    const double measuredSeparator = cell.bounds().height() - cell.contentView()->bounds().height();
    // A fitted height of 80.4 with a measured separator of 0.5 gives 79.9, rounded up to 80, plus
    // 1 makes 81.
    return std::ceil(size.height() - measuredSeparator) + separatorHeight;
}

void RZHotelDataSource::hideSeparator(UITableViewCell &cell, const UITableView &table)
{
    cell.setSeparatorInset({0, table.bounds().width(), 0, 0});
}
