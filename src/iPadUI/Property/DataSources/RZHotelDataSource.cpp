#include "iPadUI/Property/DataSources/RZHotelDataSource.h"

void RZHotelDataSource::resetContent()
{
    currentOrder_.cancel();
    RZDataSource::resetContent();
}

void RZHotelDataSource::notifyContentLoadedWithError(const Error &error)
{
    if (auto *delegate = hotelDelegate())
        delegate->hotelDataSourceDidChangeHotel(*this);
    RZDataSource::notifyContentLoadedWithError(error);
}

CachedRequest::Completion RZHotelDataSource::finishing(const std::shared_ptr<RZLoading> &loading, const Fill &fill)
{
    return [loading, fill, hotel = hotel()](const QVariant &content, const Error &error) {
        if (!error)
            fill(*hotel, content);
        loading->doneWithError(error);
    };
}

double RZHotelDataSource::fittingHeight(UITableViewCell &cell, const UITableView &table)
{
    return std::ceil(cell.systemLayoutSizeFitting({table.bounds().width(), 0}, UILayoutPriorityRequired).height());
}

void RZHotelDataSource::hideSeparator(UITableViewCell &cell, const UITableView &table)
{
    cell.setSeparatorInset({0, table.bounds().width(), 0, 0});
}
