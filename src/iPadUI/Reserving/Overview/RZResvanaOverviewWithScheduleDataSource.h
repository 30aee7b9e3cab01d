#pragma once

#include "Core/Reserving/Prices/PriceInformationLoader.h"
#include "Core/Reserving/Sections/RZResvanaDataSource.h"
#include "UI/DataSources/RZFieldListDataSource.h"

class RZResvanaOverviewCell;
struct RZDirectPaymentDetails;

class RZResvanaOverviewWithScheduleDataSourceDelegate
{
public:
    virtual ~RZResvanaOverviewWithScheduleDataSourceDelegate() = default;
    // Called after each load. Null if the stay isn't paid through us.
    virtual void resvanaOverviewDataSourceDidLoadDirectPaymentDetails(const RZDirectPaymentDetails *details) = 0;
};

// Loads the final prices, then shows the overview of the reservation and its payment schedule.
class RZResvanaOverviewWithScheduleDataSource : public RZFieldListDataSource, public RZResvanaDataSource
{
public:
    explicit RZResvanaOverviewWithScheduleDataSource(std::shared_ptr<Resvana> stay);

    void setOverviewDelegate(Weak<RZResvanaOverviewWithScheduleDataSourceDelegate> delegate)
    {
        overviewDelegate_ = std::move(delegate);
    }

    const std::shared_ptr<Resvana> &resvana() const override { return resvana_; }
    void invalidateLayout() override {}
    void loadContent() override;
    // Also removes the prices from the reservation.
    void resetContent() override;
    bool obscuredByPlaceholder() const override { return false; }

private:
    void showLoadedPrices();

    const std::shared_ptr<Resvana> resvana_;
    Weak<RZResvanaOverviewWithScheduleDataSourceDelegate> overviewDelegate_;
    Weak<RZResvanaOverviewCell> overviewCell_;
    PriceInformationLoader prices_;
    Subscription addonChanges_;
};
