/*
 * Loads the engravings, keyed by engraving index; the values column is itself a list, read whole
 * into one vector.
 */
#include "data/items/TextData_FiveElement.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_FiveElement", TextData_FiveElement, GetTextData_FiveElement)

bool TextData_FiveElement::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    _TextData_FiveElement x;
    r >> x._iEngravingIndex >> x._iItemIndex >> x._iOption >> x._LstValue >> x._iPayment;
    r.add(m_dicTextData_FiveElement, x._iEngravingIndex, std::move(x));
  });
}
