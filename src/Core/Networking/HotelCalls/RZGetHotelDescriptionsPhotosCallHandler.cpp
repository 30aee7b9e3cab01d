/*
 * Passes a received photo table to parseDescriptionPhotos(), along with the fields that the caller
 * required, and delivers the result. Without a table the completion still runs, with an empty
 * result and the error.
 */
#include "Core/Networking/HotelCalls/RZGetHotelDescriptionsPhotosCallHandler.h"

RZGetHotelDescriptionsPhotosCallHandler::RZGetHotelDescriptionsPhotosCallHandler(const QStringList &requiredFields,
                                                                                 DescriptionPhotosCompletion completion)
    : RZBackendResponseHandler(
          [requiredFields, completion = std::move(completion)](const auto &table, const Error &error) {
              if (!table)
                  return completion({}, error);
              completion(parseDescriptionPhotos(table->data, table->url_prefix, table->data_columns, requiredFields),
                         error);
          })
{
}
