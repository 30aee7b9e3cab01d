#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Stores/Results/HotelResultsBanner.h"
#include "Core/Stores/Results/HotelSearchCall.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Foundation/Weak.h"

// What a response says about the search as a whole.
struct HotelSearchSummary
{
    bool lowAvailability = false;
    double availablePercentage = 100, unavailablePercentage = 0;
    QList<QVariantMap> roomBreakdown = {}; // how the guests would share rooms
    QMap<QString, RZBudget> budgets = {};
};

// One parsed search response.
struct HotelBatch
{
    HotelsByID hotels = {};
    std::vector<HotelResultsBanner> banners = {}; // by position
    bool isFirst = false;
    int totalHotels = 0;                // in the whole search, as far as they can be shown
    QString inferredTravelPurpose = {}; // null if not inferred
    HotelSearchSummary summary = {};
};

// Receives the downloaded batches.
class HotelDownloaderParent
{
public:
    virtual ~HotelDownloaderParent() = default;
    virtual int numberOfHotelsDownloaded() const = 0;
    virtual bool needsMoreHotels() const = 0;
    virtual void takeBatch(const HotelBatch &batch, const QString &searchTag) = 0;
    // Has an error if a request failed before the last batch.
    virtual void downloadingFinished(const HotelSearchCall &call, const RZHotelDownloadUserData &userData,
                                     const Error &error) = 0;
};

// Downloads the properties of one search batch by batch. Main thread only; responses are parsed in the background.
class HotelDownloader : public HotelSearchCall
{
public:
    HotelDownloader(Weak<HotelDownloaderParent> parent, const RZSearchOptions &options, const QString &searchTag,
                    const RZHotelDownloadUserData &userData, Weak<HotelSearchCallDelegate> delegate);

    // Properties that the user has reserved before come first.
    void start(const std::vector<qint64> &bookedHotelIDs);
    // For the code that started the search. Notifies the parent.
    void cancel() override;
    // For the parent. Notifies the delegate.
    void interrupt();

    // Unique per search.
    const QString &searchTag() const { return searchTag_; }
    int batchesDownloaded() const override { return batchesDownloaded_; }
    // Neither failed nor cancelled.
    bool isComplete() const { return isComplete_; }

private:
    // Returns false if it has ended already.
    bool stop();
    void requestBatch();
    void received(const QVariant &response);
    void deliver(const HotelBatch &batch);
    void failed(const Error &error);

    const Weak<HotelDownloaderParent> parent_;
    const RZSearchOptions options_;
    const QString searchTag_;
    const RZHotelDownloadUserData userData_;
    const Weak<HotelSearchCallDelegate> delegate_;
    std::vector<qint64> bookedHotelIDs_;
    RequestHandle call_;
    int offset_ = 0;
    int batchesDownloaded_ = 0;
    int unreadable_ = 0; // entries that failed to parse
    bool isFinished_ = false, isComplete_ = false;
};
