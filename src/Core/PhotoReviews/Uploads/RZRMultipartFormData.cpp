/*
 * Each part opens with the line break and boundary that separate it from the part before, so parts
 * are simply joined and HTTPBody() adds just the closing boundary.
 */
#include "Core/PhotoReviews/Uploads/RZRMultipartFormData.h"

void RZRMultipartFormData::appendFormData(const QByteArray &data, const QByteArray &name)
{
    parts_ += "\r\n--" + boundary_ + "\r\nContent-Disposition: form-data; name=\"" + name + "\"\r\n\r\n" + data;
}

void RZRMultipartFormData::appendFileData(const QByteArray &data, const QByteArray &name, const QByteArray &fileName,
                                          const QByteArray &contentType)
{
    parts_ += "\r\n--" + boundary_ + "\r\nContent-Disposition: form-data; name=\"" + name + "\"; filename=\"" + fileName
        + "\"\r\nContent-Type: " + contentType + "\r\n\r\n" + data;
}
