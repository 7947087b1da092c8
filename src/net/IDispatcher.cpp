/*
 * Joins several records into one message; an empty list gives -1 and sends nothing.
 */
#include "net/IDispatcher.h"

#include "net/XConvert.h"

int IDispatcher::SendList(const std::vector<Bytes>& records, int type) {
  return records.empty() ? -1 : Send(XConvert::Join(records), type);
}
