/*
 * Joins the phrases of a reservation's sentences into one text, filtered by what their IDs say
 * they are about.
 */
#include "Core/DataModel/Hotel/HotelImportantInformation.h"

#include <QStringList>

QString importantInformation(const std::vector<HotelImportantInformation> &sentences, bool withPaymentInfo,
                             bool withKeyCollectionInfo)
{
    QStringList phrases;
    for (const HotelImportantInformation &sentence : sentences) {
        // A sentence about neither subject is kept whatever the flags are. For IDs 8, 1 and 0
        // without payment but with key collection, 1 and 0 remain.
        if ((withPaymentInfo || !sentence.isAboutPayment())
            && (withKeyCollectionInfo || !sentence.isAboutKeyCollection()))
            phrases << sentence.phrase;
    }
    return phrases.join('\n');
}

QString importantInformationWithPaymentInfoOnly(const std::vector<HotelImportantInformation> &sentences)
{
    QStringList phrases;
    for (const HotelImportantInformation &sentence : sentences) {
        if (sentence.isAboutPayment())
            phrases << sentence.phrase;
    }
    return phrases.join("\n\n");
}
