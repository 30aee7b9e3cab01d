/*
 * Turns a list of texts into rows that together look like one card.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZGuidePracticalsInfoDosAndDontsDataSource.h"

#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZPracticalInfoDetailTableViewCell.h"

RZGuidePracticalsInfoDosAndDontsDataSource::RZGuidePracticalsInfoDosAndDontsDataSource(const QStringList &dosAndDonts)
    : PracticalInfoDataSource("ios_useful_info_local_insights_header"_tag, "do and don'ts tapped")
{
    using enum RZPracticalInfoDetailTableViewCell::RoundingStyle;
    // An empty list gives -1, so the loop adds no cards.
    const qsizetype last = dosAndDonts.size() - 1;
    for (qsizetype i = 0; i <= last; ++i) {
        // A single text is tested for first, because index 0 is then both first and last. Three
        // texts give First, Middle and Last.
        const auto style = last == 0 ? Alone : i == 0 ? First : i == last ? Last : Middle;
        addCard(std::make_shared<RZPracticalInfoDetailTableViewCell>(dosAndDonts[i], style));
    }
}
