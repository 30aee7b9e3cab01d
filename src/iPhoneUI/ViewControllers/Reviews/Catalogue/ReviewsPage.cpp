/*
 * Fills a catalogue sheet with score rows, summaries and review cells that show made-up data.
 * showReviewViews() announces each group with a card title and then adds the views of that group,
 * so the order of the calls is the order of the page. The helpers build a new Hotel or HotelReview
 * on each call, so no two views share a model object.
 */
#include "iPhoneUI/ViewControllers/Reviews/Catalogue/Pages.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reviews/HotelReview.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "UI/Reviews/Cards/RZRReviewViewCell.h"
#include "UI/Reviews/Classic/ReviewCell.h"
#include "UI/Reviews/Headers/HotelReviewSummaryTableHeaderViewLeftAlign.h"
#include "UI/Reviews/Rows/HotelReviewScoreCell.h"
#include "UI/Reviews/Rows/RZHotelReviewScoreCell.h"
#include "UI/Reviews/Rows/RZNoReviewScoreTableViewCell.h"
#include "UI/Reviews/Summary/HotelReviewContainerView.h"

namespace {

// The breakdown of scores is created from this ID alone, unlike the other views, which get a
// sample object.
constexpr qint64 sampleProperty = 4880;

std::shared_ptr<const HotelReview> sampleReview()
{
    auto review = std::make_shared<HotelReview>();
    review->title = "We would come back any time";
    review->pros = "Quiet at night, and you can walk to everything from here.";
    review->cons = "There was a queue at check-in.";
    review->score = 3.68f;
    review->date = QDate(2026, 3, 5).startOfDay(Qt::UTC);
    review->reviewerName = "Camille";
    review->reviewerType = "young couple";
    review->country = CountryCode("fr");
    return review;
}

// The scores and the best review are set even for a count of 0, so only the two counts tell an
// empty sample from a full one.
std::shared_ptr<Hotel> hotelWithReviews(int count)
{
    auto hotel = std::make_shared<Hotel>();
    hotel->reviewCount = count;
    // Integer division: 245 reviews give 61 business reviews, and 0 gives 0.
    hotel->businessReviewCount = count / 4;
    hotel->reviewScore = hotel->businessReviewScore = 8.7f;
    hotel->bestReview = sampleReview();
    return hotel;
}

void addScoreRows(CatalogueSheet &sheet)
{
    const auto score = std::make_shared<HotelReviewScoreCell>(), noScore = std::make_shared<HotelReviewScoreCell>();
    score->updateFromHotel(hotelWithReviews(245));
    noScore->updateFromHotel(hotelWithReviews(0));
    const auto business = std::make_shared<RZHotelReviewScoreCell>();
    business->configureCellForHotel(*hotelWithReviews(245));
    const auto tooFew = std::make_shared<RZNoReviewScoreTableViewCell>();
    tooFew->setReviewCount(3);
    sheet.add(std::make_shared<StaticRowsTable>(StaticRowsTable::Cells{score, business, noScore, tooFew}));
}

// Cell needs a default constructor, a reviewCellContentView() that accepts a review, and
// sizeThatFits(). The review is set before the cell is measured, because the height depends on its
// texts.
template <class Cell>
void addReviewCell(CatalogueSheet &sheet)
{
    const auto cell = std::make_shared<Cell>();
    cell->reviewCellContentView().setReview(*sampleReview());
    // The cell is measured 64 narrower than the sheet, so a sheet of 768 measures it at 704. The
    // sheet's view must have its width by now, or the cell would be measured at a negative one.
    sheet.add(cell, cell->sizeThatFits({sheet.view()->bounds().width() - 64, 0}).height());
}

} // namespace

void showReviewViews(CatalogueSheet &sheet)
{
    sheet.card("Rows of the property page");
    addScoreRows(sheet);

    sheet.card("Summary on a tablet");
    // The same summary with reviews and without any, one below the other.
    for (const int count : {245, 0}) {
        const auto summary = std::make_shared<HotelReviewContainerView>();
        summary->setHotel(hotelWithReviews(count));
        sheet.add(summary);
    }

    sheet.card("Scores by question");
    const auto scores = std::make_shared<HotelReviewSummaryTableHeaderViewLeftAlign>(
        std::make_shared<ReviewScoreBreakdown>(sampleProperty));
    sheet.add(scores, 160);

    sheet.card("Reviews");
    addReviewCell<RZRReviewViewPlainCell>(sheet);
    addReviewCell<RZRReviewViewGroupedCell>(sheet);
    addReviewCell<RZReviewCell>(sheet);
}
