#pragma once

class RZSearchOptions;

// Tracks how far users get from the results to a reservation: one experiment for all searches, and one for each kind
// of search. The results are the exposure; later screens are stages.
class RZUFFunnelTrafficTracking
{
public:
    static void trackUserArriveToSearchResultsPage(const RZSearchOptions &search);
    static void trackUserArriveToHotelPage(const RZSearchOptions &search) { trackFunnelStage(1, search); }
    static void trackUserArriveToRoomsList(const RZSearchOptions &search) { trackFunnelStage(2, search); }
    static void trackUserArriveToBookProcess(const RZSearchOptions &search) { trackFunnelStage(3, search); }
    static void trackUserArriveToBookProcessStep2(const RZSearchOptions &search) { trackFunnelStage(4, search); }
    static void trackUserArriveToRoomInfo(const RZSearchOptions &search) { trackFunnelStage(5, search); }
    static void trackUserArriveToMap(const RZSearchOptions &search) { trackFunnelStage(6, search); }
    static void trackUserArriveToReviews(const RZSearchOptions &search) { trackFunnelStage(7, search); }

private:
    static void trackFunnelStage(int stage, const RZSearchOptions &search);
};
