#pragma once

#include "Core/Stores/Reservations/ResvanaCloudBase.h"

// The reservations of the signed-in account, downloaded page by page. When the session ends, the store is emptied and
// all waiting calls fail with ResvanaCloudSignedOut, as do calls made while signed out.
class AccountResvanaCloud : public ResvanaCloudBase
{
public:
    AccountResvanaCloud(std::shared_ptr<HotelCloud> hotelCloud, Callbacks callbacks);

    // Removes them instead if no user is signed in or awaiting restore.
    void loadPersistedResvanas();
    // Downloads the first page, completes, and then downloads the next ones: two in all, or as many as the list had,
    // and more while the next page can have the current stay. Once all these have arrived, they are the content.
    void refreshResvanas(ResvanasCompletion completion);
    // Returns whether a download was started or joined. After the last page the completion isn't called.
    bool downloadMoreResvanas(ResvanasCompletion completion);
    bool canDownloadMoreResvanas() const { return !lastReceivedPaginationToken_.isEmpty(); }
    bool isDownloadingMoreResvanas() const { return nextPage_.isRunning; }
    // The next refresh doesn't repeat the pages that were downloaded on request.
    void shortenList() { pagesOfList_ = 2; }

    void addResvanas(const QStringList &numbers, const QStringList &pins, ResvanasCompletion completion);
    void addNewResvana(const RZCompletedResvana &made, ResvanasCompletion completion);
    // They appear with the next refresh.
    void linkResvanas(const CompletedResvanas &resvanas, ResvanasCompletion completion);
    void unlinkResvanas(const CompletedResvanas &resvanas, ResvanasCompletion completion);

private:
    enum class Page { First, Next };
    void downloadPage(Page page, const QString &token = {});
    void mergePage(Page page, const CompletedResvanas &resvanas, const QString &nextToken);
    void didMergePage(Page page, const CompletedResvanas &resvanas, const QString &nextToken);
    void sendLinkRequest(const RZKRequisition &request, std::function<void()> accepted);
    void signOut();

    QString lastReceivedPaginationToken_;
    CompletedResvanas beforeRefresh_; // until the last page of the refresh has arrived
    bool isNextPageNeeded_ = false;
    int downloadedPages_ = 0; // since the last refresh began
    int pagesOfList_ = 2;
    SharedAction nextPage_;
    Subscription sessionEnd_, userProfileObserver_;
};
